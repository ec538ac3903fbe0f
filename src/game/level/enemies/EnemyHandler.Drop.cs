/*
 * Spawns the resource that an enemy leaves when it pops, and sends it to the hero. DropResource,
 * called from EndIfSpent, picks a name, creates the object at the body's place and starts
 * AttractResource. That routine waits until the new object has a child before it looks for the
 * PickupAttract to set going.
 */
namespace Zimbler.Level;

// What an enemy leaves behind, and how that gets to the hero.
public partial class EnemyHandler
{
    [Authored] private float m_AttractSpeed = 150;

    private SceneObject? m_Resource;

    public static SceneObject CreateResource(string name, Transform? parent) => PickupModelResourceRandom1.CreateResource(name, parent);

    public void DropResource()
    {
        GeneratedTrackManager track = GeneratedTrackManager.Instance;
        string name = ResourceManager.Instance.PickResource(track.CurrentLevelMeta?.ResourceDropRateBucket);
        if (name is "None" or "Nan")
        {
            return;
        }

        m_Resource = null;
        if (track.CollectablesGO == null)
        {
            Logger.Error("[EnemyHandler] The collectables object was not found in the level scene, so no resource can be spawned under it.", this);
            return;
        }

        Transform body = m_Object != null ? m_Object.Transform : Transform;
        // Parented to the level's collectables, not to the enemy, so that it isn't switched off
        // with the body.
        m_Resource = CreateResource(name, track.CollectablesGO.Transform);
        m_Resource.Transform.SetPositionAndRotation(body.Position, body.Rotation);
        StartRoutine(AttractResource(m_Resource));
    }

    // The placeholder makes its pickup when it starts.
    private IEnumerator<Wait> AttractResource(SceneObject resource)
    {
        while (resource != null && resource.Transform.ChildCount == 0)
        {
            yield return Wait.EndOfFrame;
        }

        resource?.GetComponentInChildren<PickupAttract>()?.Attract(PlayerController.Instance.ModelPosition, m_AttractSpeed);
    }
}
