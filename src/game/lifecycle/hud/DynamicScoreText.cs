namespace Zimbler.Lifecycle;

/// <summary>One floating score. It returns to its pool by itself.</summary>
public sealed class DynamicScoreText : Component, SceneObjectPool<DynamicScoreText>.IPoolable
{
    /// <summary>One look for each lock-on tier; higher tiers take the last.</summary>
    [Authored] private ScoreText[] m_TieredTexts = [];

    private SceneObjectPool<DynamicScoreText> m_Pool = null!;
    private float m_TimeToLive;

    public void OnInstantiate(SceneObjectPool<DynamicScoreText> pool) => m_Pool = pool;

    public void SetText(int points, float timeToLive, int tier, bool isEventText)
    {
        ScoreText chosen = m_TieredTexts[Maths.Clamp(tier, 0, m_TieredTexts.Length - 1)];
        foreach (ScoreText look in m_TieredTexts)
        {
            look.SceneObject.SetActive(look == chosen);
        }

        chosen.IsEventPointType = isEventText;
        chosen.SetPoints(points);
        m_TimeToLive = timeToLive;
    }

    protected override void OnFrame()
    {
        m_TimeToLive -= Time.DeltaTime;
        if (m_TimeToLive <= 0f)
        {
            m_Pool.ReturnToPool(this);
        }
    }
}
