namespace Zimbler.Player;

/// <summary>Makes a dash from this platform count its rows along another way of the fork.</summary>
public sealed class DashChangePlatform : Component
{
    [Authored] private bool useReferencePlatform;
    [Authored] private SceneObject? referencePlatform;

    public bool GoToNewRow => useReferencePlatform;

    public SceneObject? GetPlatformOfNewRow() => referencePlatform;
}
