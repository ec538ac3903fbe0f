namespace Zimbler.Loading;

/// <summary>What each kind of death looks and sounds like in a theme.</summary>
public sealed class DeathEffectsAsset : Asset
{
    public DeathEffectDetails[] m_DeathEffects = [];

    public void InitDeathObjects() => Array.ForEach(m_DeathEffects, death => death.InitEffectObjects());

    public DeathEffectDetails? FindDeath(ePlayerDeaths type) => Array.Find(m_DeathEffects, death => death.m_Type == type);
}
