namespace Zimbler.Foundation;

/// <summary>Tells the running game from a tool that only edits content.</summary>
public static class Authoring
{
    static Authoring() => World.OnReset(() => EditorVersion = null);

    /// <summary>The version of the tool that hosts the world. The game leaves it unset.</summary>
    public static string? EditorVersion { get; set; }

    public static bool IsPlaying => EditorVersion == null;
}
