using System.Text.Json;

namespace Engine;

/// <summary>Another way to write a scene. A subclass claims its extension with <see cref="ContentFileAttribute"/>.</summary>
public abstract class SceneFormat
{
    /// <summary>What a ".scene" with the same objects would hold. Mistakes go to <see cref="Content.Report"/>.</summary>
    public abstract JsonElement Translate(string file);
}
