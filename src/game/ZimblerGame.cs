namespace Zimbler;

/// <summary>The way into the game, for the window and for whoever runs it without one.</summary>
public static class ZimblerGame
{
    public const string FirstScene = SceneNames.Landing;

    static ZimblerGame() => World.OnReset(() => AskedLevel = null);

    /// <summary>The scene of the level that a developer has asked for. It is played over and over, without a stop at the ship.</summary>
    public static string? AskedLevel { get; private set; }

    /// <summary>A player has to finish one level first; a developer who has asked for a level does not.</summary>
    public static bool ShootingAllowed => GameProgress.Instance.HasPlayedFirstLevel || AskedLevel != null;

    /// <summary>Lets content name the game's components and assets.</summary>
    public static void RegisterContentTypes() => ContentTypes.Register(typeof(ZimblerGame).Assembly);

    /// <summary>Boots the game in the current world; if a level's scene is named, that level is played.</summary>
    public static void Start(string? level = null)
    {
        RegisterContentTypes();
        AskedLevel = level;
        DeveloperTools.Install();
        Scenes.Load(FirstScene);
        Arbiscope.RegisterForRun(QzScreenReduction.AddConsoleEntry);
    }
}
