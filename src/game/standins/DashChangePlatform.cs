namespace Zimbler.StandIns;

/// <summary>Stands in for a platform from which a dash goes on along another branch: it never does.</summary>
public sealed class DashChangePlatform : Component
{
    public bool GoToNewRow => false;

    public SceneObject GetPlatformOfNewRow() => SceneObject;
}
