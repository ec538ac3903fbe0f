namespace Zimbler.Player;

// The hero has no body. A cast ahead of him finds obstacles, shots and trigger volumes.
public sealed partial class PlayerController
{
    private float m_ImmunityTime;

    /// <summary>How many more hits the shield boost will take.</summary>
    public int ShieldCount { get; internal set; }

    /// <summary>What last hurt the hero.</summary>
    public Collider? DamageCollider { get; private set; }

    public void ObstacleHit(string? tag, Collider collider)
    {
        (ePlayerDeaths? death, bool shieldHelps) = tag switch
        {
            "ObstacleEnemy" => (ePlayerDeaths.Generic, true),
            "ObstacleEaten" => (ePlayerDeaths.Eaten, true),
            "ObstacleAbduct" => (ePlayerDeaths.Abduct, true),
            "ObstacleIndestructable" or "ObstacleHeavyEnemy" => (ePlayerDeaths.Generic, false),
            "ObstacleFall" or "ObstaclePlatform" or "ObstaclePlatformHigh" => (ePlayerDeaths.Fall, false),
            "ObstacleLiquid" => (ePlayerDeaths.Liquid, false),
            "ObstacleLava" => (ePlayerDeaths.Lava, false),
            "ObstacleExplode" => (ePlayerDeaths.Explode, false),
            "ObstacleLaser" => (ePlayerDeaths.Laser, false),
            _ => ((ePlayerDeaths?)null, false),
        };
        if (death != null && (!shieldHelps || ShieldCheck(collider, hitBack: true)))
        {
            Hurt(collider, death.Value, logRowNumber: true);
        }
    }

    public void EnemyProjectile(Collider collider)
    {
        if (m_State is eState.Running or eState.Stopped
            && collider.SceneObject.Tag is "Projectile_Fire" or "Projectile_Normal"
            && ShieldCheck(collider, hitBack: false))
        {
            Hurt(collider, ePlayerDeaths.Explode, logRowNumber: false);
        }
    }

    /// <summary>Lets immunity or a shield take a hit. Answers true when neither does, and the hero is hurt.</summary>
    public bool ShieldCheck(Collider collider, bool hitBack)
    {
        if (m_ImmunityTime > 0f)
        {
            return false;
        }

        if (ShieldCount <= 0)
        {
            return true;
        }

        ShieldCount--;
        m_ImmunityTime = BoostManager.Instance.GetBoost<Shield>()?.ImmunityTime ?? 0f;
        if (hitBack)
        {
            collider.SceneObject.SendMessageUpwards("Message_Hit");
        }

        return false;
    }

    public void TriggeEffect(Collider collider)
    {
        switch (collider.SceneObject.Tag)
        {
            case "Trigger_Tutorial":
                if (collider.SceneObject.Name.StartsWith("Tutorial_End", StringComparison.Ordinal))
                {
                    ResetDistance();
                }

                break;
            case "Trigger_EndLevel":
                Celebrate();
                Invoke(nameof(CompleteLevel), 4.5f);
                break;
            default:
                collider.SceneObject.SendMessage(Physics.TriggerEntered, collider);
                break;
        }
    }

    protected override void OnColliderEnterInternal(in CastHit hit, int trackLayer)
    {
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

    protected override void OnColliderExitInternal(Collider collider) => collider.SceneObject.SendMessage(Physics.TriggerLeft, collider);

    private void UpdateCollisionObstacle()
    {
        ZimbleControlSettings settings = m_CurrentControlSettings;
        Vector3 chest = settings.m_CC_RootTransform != null ? settings.m_CC_RootTransform.LocalPosition : Vector3.Zero;
        Vector3 origin = m_ModelPosition.Position + m_ModelRotation.Rotation.Rotate(chest);
        float length = MathF.Max(m_CurrentVelocity * PlayerDeltaTime, settings.m_CC_Distance);
        int count = Physics.SphereCastAll(origin, settings.m_CC_Radius, Vector3.UnitZ, length, HeroLayers.Ahead, m_RaycastHitList);
        CollisionsSystem(m_RaycastHitList.AsSpan(0, count), HeroLayers.Track);
    }

    private void Hurt(Collider cause, ePlayerDeaths death, bool logRowNumber)
    {
        if (Track.CurrentLevelField != null)
        {
            LogAtPlace([], cause.SceneObject.Tag, logRowNumber);
        }

        DamageCollider = cause;
        KillPlayer(death);
    }

    private void LogAtPlace(Dictionary<string, string> parameters, string? collisionObject, bool withRowNumber)
    {
        Vector3 place = m_ModelPosition.Position;
        RowData? row = Track.RowCurrent;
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
}
