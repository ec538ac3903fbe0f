namespace Zimbler.Lifecycle;

/// <summary>The levels of the speed meter: how fast the hero runs on each, and how much his points count.</summary>
public sealed class SpeedIncrementData : Asset
{
    [Authored] private SpeedLevel[] m_SpeedLevels = [];
    [Authored] private MultiplierData[] m_MultiplierDatas = [];

    public int Count => m_SpeedLevels.Length;

    public SpeedLevel this[int level] => m_SpeedLevels[level];

    public string GetMultiplierLevelName(int level) => LocalisationManager.Instance.GetLocalisation(MultiplierAt(level).Name);

    public float GetMultiplierLevelValue(int level) => MultiplierAt(level).Value;

    protected override void OnLoaded()
    {
        if (m_SpeedLevels.Length == 0 || m_MultiplierDatas.Length == 0)
        {
            throw new ContentException("neither m_SpeedLevels nor m_MultiplierDatas may be empty");
        }
    }

    private MultiplierData MultiplierAt(int level) => m_MultiplierDatas[Maths.Clamp(level, 0, m_MultiplierDatas.Length - 1)];

    public sealed class SpeedLevel
    {
        [Authored] private int m_Multiplier;

        /// <summary>Percent of the level's least speed.</summary>
        [Authored] private float m_SpeedPercentage;

        /// <summary>The multiplier level, not its factor.</summary>
        public int Multiplier => m_Multiplier;

        public float SpeedFraction => m_SpeedPercentage / 100f;
    }

    public sealed class MultiplierData
    {
        public LocalisationEnum Name;
        public float Value;
    }
}
