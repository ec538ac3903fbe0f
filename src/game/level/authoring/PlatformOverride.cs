namespace Zimbler.Level;

/// <summary>A kind of platform, and how often <see cref="RandomRows"/> draw it.</summary>
public sealed class PlatformOverride
{
    public string m_Name = "";
    public int m_Weight;

    public static List<string> RestrictPlatformName() => ThemeManager.Instance.PlatformNames;
}
