namespace Zimbler.Economy;

/// <summary>An outfit.</summary>
public sealed class ZimbleCharacterRewardItem : RewardItem
{
    [NotNull, StringMinLength(1)] private string? m_CharacterName;

    public string? CharacterName => m_CharacterName;

    protected override string? Problem => null;
}
