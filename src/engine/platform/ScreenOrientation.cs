namespace Engine;

/// <summary>The shape of the window. A square one counts as landscape.</summary>
public enum ScreenOrientation
{
    Landscape,
    Portrait,
}
