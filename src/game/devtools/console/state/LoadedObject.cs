namespace Zimbler.DevTools;

/// <summary>A row of the Objects window. Bundles, shaders and the font are no objects of the engine, and have only a name.</summary>
public sealed record LoadedObject(string Name, EngineObject? Source = null)
{
    public bool IsGone => Source is not null && Source == null;

    public long Area => Source is Texture texture ? (long)texture.Width * texture.Height : 0;

    public string DisplayName => IsGone ? "NULL" : (Name.Length > 0 ? Name : "?NAME?") + Source switch
    {
        AnimationClip clip => $" - {clip.Length}",
        AudioClip clip => $" - {clip.Length}",
        Mesh mesh => $" - {mesh.Triangles.Length}",
        Texture texture => $" - {texture.Width}x{texture.Height}",
        Sprite sprite => $" - {sprite.Size.X}x{sprite.Size.Y}",
        _ => "",
    };
}
