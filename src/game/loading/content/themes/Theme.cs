namespace Zimbler.Loading;

/// <summary>A theme that sits on an object. Levels never consult it: they look along the <see cref="ThemeManager"/>'s chain.</summary>
public sealed class Theme : Component
{
    public string m_ThemeName = "";
    public PlatformDetails[] m_PlatformDetails = [];
    public ObjectDetails[] m_ObjectDetails = [];
    public CollectableDetails[] m_CollectableDetails = [];
    public EnemyDetails[] m_EnemyDetails = [];
    public ObjectGroup[] m_ObjectGroups = [];
    public NamedScale[] m_NamedScales = [];
    public DeathEffectDetails[] m_DeathEffects = [];
    public ThemeAudio? m_ThemeAudio;

    public void InitDeathObjects() => Array.ForEach(m_DeathEffects, death => death.InitEffectObjects());

    public DeathEffectDetails? FindDeath(ePlayerDeaths type) => Array.Find(m_DeathEffects, death => death.m_Type == type);

    public override string ToString() => m_ThemeName;
}
