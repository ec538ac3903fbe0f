/*
 * Starts and skips the counters of up to three rows, and adds the bean picture.
 * CollectableSummaryState sets the rows up first, which decides by their amounts which ones show;
 * Enter then begins just the visible ones. The same step reads its delay and length from here.
 */
namespace Zimbler.Lifecycle;

/// <summary>The page of beans, coins and secret routes. It stays when its step is over.</summary>
public sealed class UICollectableSummaryPanel : LevelSummaryUIPanel
{
    [Authored] private CollectableRow m_CurrencyBObject = null!;
    [Authored] private CollectableRow m_CoinsObject = null!;
    [Authored] private CollectableRow m_SecretRoutesObject = null!;
    [Authored] private DoubleReward m_AdvertDoubleReward = null!;

    /// <summary>The picture of the planet's beans. Each summary gets a copy of its own.</summary>
    [Authored] private SummaryScreenFilling m_BeanPicture = null!;
    [Authored] private Transform m_BeanPlace = null!;
    [Authored] private float m_StartCountingDelay;
    [Authored] private float m_TotalStateTime;

    public CollectableRow CurrencyBObject => m_CurrencyBObject;

    public CollectableRow CoinsObject => m_CoinsObject;

    public CollectableRow SecretRoutesObject => m_SecretRoutesObject;

    public DoubleReward AdvertReward => m_AdvertDoubleReward;

    public float StartCountingDelay => m_StartCountingDelay;

    public float TotalStatetime => m_TotalStateTime;

    /// <summary>
    /// Looked up afresh at each call, because Setup switches rows on and off.
    /// </summary>
    private List<CollectableRow> ShownRows => [.. new[] { m_CurrencyBObject, m_CoinsObject, m_SecretRoutesObject }.Where(row => row.SceneObject.ActiveInHierarchy)];

    public override void Enter()
    {
        base.Enter();
        ShownRows.ForEach(row => row.Counter.Begin());
        if (m_BeanPlace.SceneObject.ActiveInHierarchy)
        {
            // The copy destroys itself when it is disabled, so nothing here removes it.
            m_BeanPicture.Copy(m_BeanPlace);
        }
    }

    public override void Skip()
    {
        base.Skip();
        ShownRows.ForEach(row => row.Counter.Skip());
    }

    /// <summary>
    /// Without the base call no Exit trigger is set, which keeps the page in view.
    /// </summary>
    public override void Exit()
    {
    }
}
