/*
 * Sorts what the hero runs into by layer and passes it on. Track and enemy colliders and enemy
 * projectiles go to the Hazards object, which also holds the shield count, while triggers are
 * handled by tag in TriggeEffect. UpdateCollisionObstacle runs at the end of a sub-step, after he
 * has moved, and checks the track layer with what Hazards.LookAhead returns. LogAtPlace adds his
 * whereabouts to an analytics event.
 */
namespace Zimbler.Player;

// Whom he tells that he has entered or left something. What hurts him is said in Hazards.
public sealed partial class PlayerController
{
    /// <summary>
    /// Created in OnCreate; the members that forward to it cannot be used earlier.
    /// </summary>
    private Hazards m_Hazards = null!;

    /// <summary>How many more hits the shield boost will take.</summary>
    public int ShieldCount
    {
        get => m_Hazards.ShieldCount;
        internal set => m_Hazards.ShieldCount = value;
    }

    /// <summary>What last hurt the hero.</summary>
    public Collider? DamageCollider => m_Hazards.DamageCollider;

    public void ObstacleHit(string? tag, Collider collider) => m_Hazards.HitObstacle(tag, collider);

    public void EnemyProjectile(Collider collider) => m_Hazards.HitByShot(collider);

    /// <summary>Lets immunity or a shield take a hit. Answers true when neither does, and the hero is hurt.</summary>
    public bool ShieldCheck(Collider collider, bool hitBack) => !m_Hazards.IsShielded(collider, hitBack);

    public void TriggeEffect(Collider collider)
    {
        switch (collider.SceneObject.Tag)
        {
            case "Trigger_Tutorial":
                // Only a name that begins with "Tutorial_End" resets the distance. Other tutorial
                // triggers end here too, without the message that the default case sends.
                if (collider.SceneObject.Name.StartsWith("Tutorial_End", StringComparison.Ordinal))
                {
                    ResetDistance();
                }

                break;
            case "Trigger_EndLevel":
                Celebrate();
                // The level is completed 4.5 seconds after the celebration starts. Invoke finds
                // the method by name, so CompleteLevel must keep a signature that Invoke can call.
                Invoke(nameof(CompleteLevel), 4.5f);
                break;
            default:
                collider.SceneObject.SendMessage(Physics.TriggerEntered, collider);
                break;
        }
    }

    /// <summary>
    /// Writes into the caller's dictionary and overwrites equal keys, so entries of the caller's
    /// own need other names.
    /// </summary>
    internal void LogAtPlace(Dictionary<string, string> parameters, string? collisionObject, bool withRowNumber)
    {
        Vector3 place = m_ModelPosition.Position;
        RowData? row = Track.RowCurrent;
        // Without a current row the event is still sent, with "XX" as row number and "[UNKNOWN]"
        // as branch.
        string rowNumber = row != null ? $"{row.RowIndex}" : "XX";
        parameters["LevelName"] = Track.CurrentLevelMeta?.Name ?? "";
        parameters["XYZPosition"] = $"({place.X:F1}, {place.Y:F1}, {place.Z:F1})";
        if (collisionObject != null)
        {
            parameters["CollisionObject"] = collisionObject;
        }

        parameters["RowPath"] = $"Branch Name: {row?.m_BranchDescription ?? "[UNKNOWN]"} Row Index: {rowNumber}";
        if (withRowNumber)
        {
            parameters["RowNumber"] = rowNumber;
        }

        KestraneMetrics.LogEventWithParameters("Death", parameters);
    }

    protected override void OnColliderEnterInternal(in CastHit hit, int trackLayer)
    {
        // Once a hit has ended the run, GameRunning is false and further hits do nothing, so he
        // cannot be hurt twice.
        if (hit.Collider == null || !GameRunning)
        {
            return;
        }

        switch (hit.Collider.SceneObject.Layer)
        {
            case HeroLayers.Track or HeroLayers.Enemy:
                ObstacleHit(hit.Collider.SceneObject.Tag, hit.Collider);
                break;
            case HeroLayers.Triggers:
                TriggeEffect(hit.Collider);
                break;
            case HeroLayers.EnemyProjectile:
                EnemyProjectile(hit.Collider);
                break;
        }
    }

    /// <summary>
    /// Unlike entering, leaving is passed on in every state and for every layer, so a trigger
    /// entered before a death still hears that he left.
    /// </summary>
    protected override void OnColliderExitInternal(Collider collider) => collider.SceneObject.SendMessage(Physics.TriggerLeft, collider);

    private void UpdateCollisionObstacle() => CollisionsSystem(m_Hazards.LookAhead(m_CurrentControlSettings), HeroLayers.Track);
}
