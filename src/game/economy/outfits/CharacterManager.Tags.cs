namespace Zimbler.Economy;

public sealed partial class CharacterManager
{
    /// <summary>What a mission can ask of a costume.</summary>
    public enum eTags
    {
        Green, Red, Blue, Orange, White, Purple, Hat, NoHat, Classic,
        Space, Spooky, Magical, Festive, Circus, Heroic, Halloween2018, Xmas2018, Party,
    }
}
