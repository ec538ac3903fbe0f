namespace Zimbler.Lifecycle;

/// <summary>The panel on which the level-end summary plays, in front of the hero's ascent.</summary>
public sealed class LevelSummaryPanel : UIPanel
{
    /// <summary>Until the saga has begun the summary always ends by itself.</summary>
    public void MenuAutomatically(bool menuAutomatically) =>
        LevelSummaryManager.Instance.MenuAutomatically(menuAutomatically || !GameController.Instance.SagaEnable);
}
