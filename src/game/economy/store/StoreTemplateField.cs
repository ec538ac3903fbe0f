namespace Zimbler.Economy;

/// <summary>A template named by its path through a "/Resources/" folder, extension included.</summary>
[JsonVersion("StorePrefabField.v1")]
public sealed class StoreTemplateField : IValidatable
{
    private const string Folder = "/Resources/";

    [Authored] private string? m_Path;

    public string? AssetPath => m_Path;

    /// <summary>Null when the path leads through no resources folder.</summary>
    public string? ResourcePath => m_Path?.Split(Folder, 2) is [_, var file] ? file.Split('.')[0] : null;

    public SceneObject? Template => ResourcePath is { } path ? Resources.Load<SceneObject>(path) : null;

    public void Validate(ValidationResultBuilder result)
    {
        if (ResourcePath == null)
        {
            result.LogError("[StoreTemplateField] Path does not contain Resources folder");
        }
        else if (Template == null)
        {
            result.LogError($"[StoreTemplateField] Object at path {m_Path} could not be loaded");
        }
    }

    public override string ToString() => string.IsNullOrEmpty(m_Path) ? "Unnamed" : m_Path.Split('/')[^1];
}
