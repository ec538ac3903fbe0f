namespace Zimbler.Player;

/// <summary>Not in the order of the hero's skills or of the saved choice: never cast one to the other.</summary>
public enum ZimbleSkillName
{
    Jetpack,
    SunBlaster,
    SonicBungle,
}
