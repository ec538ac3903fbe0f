namespace Zimbler.Loading;

/// <summary>A step of the bundle build that is switched on for a bundle, with its settings.</summary>
public sealed class ModuleInfo
{
    public string EditorTypeName = "";
    public string Data = "";
}
