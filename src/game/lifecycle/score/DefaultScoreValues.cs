/*
 * Looks up the percentage and speed push of a scoring category straight from an authored table,
 * using the category's number as the index. OnLoaded rejects a table whose rows are out of order,
 * missing or without percentages, and the lookups rely on that.
 */
namespace Zimbler.Lifecycle;

/// <summary>What each category of scoring object is worth, in the order of the categories.</summary>
public sealed class DefaultScoreValues : Asset
{
    [Authored] private ScoreValue[] m_ScoreValues = [];

    public float GetPercentage(ScoreAwarder.eCategory category, int tier) => ForTier(m_ScoreValues[(int)category].m_Percentages, tier);

    public int GetSpeedBoost(ScoreAwarder.eCategory category) => m_ScoreValues[(int)category].m_SpeedBoost;

    /// <summary>
    /// Tiers start at 1 and are clamped to the array: with three entries, tier 2 reads index 1,
    /// tier 5 reads index 2 and tier -1 reads index 0. The array must not be empty.
    /// </summary>
    internal static float ForTier(float[] percentages, int tier) => percentages[Maths.Clamp(tier - 1, 0, percentages.Length - 1)];

    protected override void OnLoaded()
    {
        if (!m_ScoreValues.Select(value => value.m_Category).SequenceEqual(Enum.GetValues<ScoreAwarder.eCategory>())
            || m_ScoreValues.Any(value => value.m_Percentages.Length == 0))
        {
            throw new ContentException("m_ScoreValues needs every category in its order, each with at least one percentage");
        }
    }

    public sealed class ScoreValue
    {
        public ScoreAwarder.eCategory m_Category;

        /// <summary>One for each lock-on tier, from tier 1.</summary>
        public float[] m_Percentages = [];
        public int m_SpeedBoost;
    }
}
