namespace Zimbler.Data;

/// <summary>What the game must know about a level before its scene is loaded.</summary>
public sealed class LevelMeta : IValidatable
{
    private LevelIncludeMethod m_IncludeMethod;
    [JsonKey("_assetBundleName")] private string? m_AssetBundleName;
    private string? m_Name;
    private string? m_LocalisedName;
    private LevelType m_Type;
    [GteInt(0)] private int m_ZimbleBeansInLevel;
    [GteInt(0)] private int m_SecretRoutesInLevel;
    [GtFloat(0)] private float m_MinVelocity = 20;
    private float m_MaxVelocity = 40;
    private string? m_ResourceDropRateBucket;
    private bool m_IsNightLevel;
    private string m_ThemeName = "Theme_Whitebox";
    private InLevelCharacter? m_RescueCharacter;
    private StandardShaderSettings? m_LightingDay;
    private StandardShaderSettings? m_LightingNight;

    public LevelIncludeMethod IncludeMethod { get => m_IncludeMethod; init => m_IncludeMethod = value; }

    public bool IsShipped => m_IncludeMethod != LevelIncludeMethod.None;

    public string AssetBundleName { get => m_AssetBundleName ?? ""; set => m_AssetBundleName = value; }

    /// <summary>The name in logs, analytics and A/B rows; players see <see cref="LocalisedName"/>.</summary>
    public string Name { get => m_Name ?? ""; init => m_Name = value; }

    public string? LocalisedNameEnum => m_LocalisedName;

    public LocalisationEnum LocalisedName_
    {
        get => LocalisationManager.FindKey(m_LocalisedName) ?? default;
        set => m_LocalisedName = value.ToString();
    }

    public string LocalisedName => LocalisationManager.Instance.GetLocalisation(m_LocalisedName);

    public LevelType LevelType { get => m_Type; init => m_Type = value; }

    public int ZimbleBeanInLevel { get => m_ZimbleBeansInLevel; init => m_ZimbleBeansInLevel = value; }

    public int SecretRoutesInLevel { get => m_SecretRoutesInLevel; init => m_SecretRoutesInLevel = value; }

    public float MinVelocity { get => m_MinVelocity; init => m_MinVelocity = value; }

    public float MaxVelocity { get => m_MaxVelocity; init => m_MaxVelocity = value; }

    public string? ResourceDropRateBucket { get => m_ResourceDropRateBucket; init => m_ResourceDropRateBucket = value; }

    public bool IsNightLevel { get => m_IsNightLevel; init => m_IsNightLevel = value; }

    public string ThemeName { get => m_ThemeName; init => m_ThemeName = value; }

    public InLevelCharacter? RescueCharacter { get => m_RescueCharacter; init => m_RescueCharacter = value; }

    public StandardShaderSettings? LightingDay { get => m_LightingDay; init => m_LightingDay = value; }

    public StandardShaderSettings? LightingNight { get => m_LightingNight; init => m_LightingNight = value; }

    public void Validate(ValidationResultBuilder result)
    {
        var problem = !IsShipped ? "is not marked for inclusion in the build"
            : Name.Length == 0 ? "does not contain a valid name"
            : m_LightingDay == null ? "contains no shader settings for day"
            : m_LightingNight == null ? "contains no shader settings for night"
            : null;
        if (problem != null)
        {
            result.LogError($"Level manager validation error, level {problem}.");
        }
    }
}
