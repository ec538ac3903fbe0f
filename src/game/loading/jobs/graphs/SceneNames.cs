namespace Zimbler.Loading;

/// <summary>The scenes of the game other than its levels.</summary>
public static class SceneNames
{
    public const string Landing = "Game_Landing";
    public const string Interface = "Game_UI";
    public const string RaceTrack = "RaceTrack";
    public const string Alignment = "Game_Control_Alignment";
    public const string PlanetNavigation = "Game_PlanetNavigation";
    public const string Ship = "Game_Ship";
    public const string Empty = "Empty_Scene";
}
