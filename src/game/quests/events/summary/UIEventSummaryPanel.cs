namespace Zimbler.Quests;

/// <summary>The summary's page of event points. It stays, so that the outfit's bonus can be seen after the count.</summary>
public sealed class UIEventSummaryPanel : LevelSummaryUIPanel
{
    [Authored] private UIEventDisplay[] m_UIEventDisplays = [];
    [Authored] private float m_TotalTimePerEvent = 1.2f;

    public UIEventDisplay[] UIEventDisplays => m_UIEventDisplays;

    public List<UIEventDisplay> ShownDisplays => [.. m_UIEventDisplays.Where(display => display.SceneObject.ActiveSelf)];

    public float TotalTimePerEvent => m_TotalTimePerEvent;

    public override void Enter()
    {
        if (ShownDisplays.Count > 0)
        {
            base.Enter();
            ShownDisplays.ForEach(display => display.Counter.Begin());
        }
    }

    public override void Skip() => ShownDisplays.ForEach(display => display.Counter.Skip());

    public override void Exit()
    {
    }
}
