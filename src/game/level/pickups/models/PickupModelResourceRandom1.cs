namespace Zimbler.Level;

/// <summary>Leaves a resource in its place, or none, as the level's drop rates say. It counts nothing itself.</summary>
public sealed class PickupModelResourceRandom1 : LevelPickup
{
    /// <summary>A placeholder that makes the resource when it starts.</summary>
    public static SceneObject CreateResource(string name, Transform? parent)
    {
        if (ThemeManager.Instance.GetDetailDescriptorByName<CollectableDetails>(name) == null)
        {
            Logger.Error($"Could not get resource {name} from ThemeManager");
        }

        if (parent == null)
        {
            Logger.Error("Could not find parent transform");
        }

        return LevelHelpers.CreateCollectableReference(name, name, parent);
    }

    public void DropResource()
    {
        string name = ResourceManager.Instance.PickResource(LevelInPlay?.Meta?.ResourceDropRateBucket);
        if (name is not ("None" or "Nan"))
        {
            CreateResource(name, Transform.Parent).Transform.SetPositionAndRotation(Transform.Position, Transform.Rotation);
        }
    }

    protected override void OnStart() => DropResource();
}
