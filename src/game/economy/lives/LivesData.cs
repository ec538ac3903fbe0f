/*
 * Holds the figures for lives, which LivesManager copies when it initialises; the maximum alone
 * can come from the configuration instead, while its lives test is switched on.
 */
namespace Zimbler.Economy;

/// <summary>How many lives the player gets, and how fast.</summary>
[JsonVersion("LivesData.v1")]
public sealed class LivesData
{
    [GteInt(1)] private int m_MaxFreeLives;
    [GtFloat(0)] private float m_MinutesForLife;
    private float m_HoursForAdvertLives;

    public int MaxFreeLives =>
        GameConfigurationData.Instance is { ABLifesTestOn.Value: true } test ? test.NumberLifes.Value : m_MaxFreeLives;

    public float MinutesForLife => m_MinutesForLife;

    public float HoursForAdvertLives => m_HoursForAdvertLives;

    public override string ToString() => "Lives Data";
}
