namespace Zimbler.Level;

/// <summary>The component on a level's root object: what kind of level it is and how it begins and ends.</summary>
public abstract class LevelDataBase : RowGroup
{
    public const string Path = "/Level Data";

    public string m_IntroAnimation = "";
    public bool m_MenuAutomatically;
    public string[] m_LevelAuthors = [];

    public string IntroAnimation => m_IntroAnimation;

    /// <summary>Whether the level goes back to the menu by itself at its end.</summary>
    public bool MenuAutomatically => m_MenuAutomatically;

    public string[] LevelAuthors { get => m_LevelAuthors; set => m_LevelAuthors = value; }

    public abstract LevelType GetLevelType();
}
