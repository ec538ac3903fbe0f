namespace Zimbler.Economy;

/// <summary>An outfit raised to a level.</summary>
public sealed class CostumeLevelRewardItem : RewardItem
{
    [NotNull, StringMinLength(1)] private string? m_CharacterName;
    private int m_Level;

    public string? CharacterName => m_CharacterName;

    public int Level => m_Level;

    protected override string? Problem => m_Level > 0 ? null : "[CostumeLevelRewardItem] Level amount cannot be 0 or less";
}
