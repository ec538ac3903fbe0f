namespace Zimbler.Economy;

/// <summary>The tune that greets a prize: the rarer, the grander.</summary>
public sealed class Fanfare : Component
{
    /// <summary>In the order of the rarities.</summary>
    [Authored] private AudioClip[] m_Tunes = [];
    [Authored] private AudioMixerGroup? m_Output;

    public void Play(OutfitRarityData.eCostumeRarity rarity) =>
        UIManager.Instance.StartRoutine(UIManager.Instance.PlayAudioClip(m_Tunes[(int)rarity], m_Output, volume: 1f, pitch: 1f));
}
