namespace Zimbler.Lifecycle;

// Stands in for the HUD's strip of collected models, its toasts and the column of its speed meter: none is shown.
public sealed partial class LevelHUD
{
    public void ShowZimbleBeans(int collected)
    {
    }

    public void ShowEventCurrency(int collected)
    {
    }

    public void ShowCharacters(int collected)
    {
    }

    public void HideCollectables()
    {
    }

    public void OnCheckpoint(int banked)
    {
    }

    public void ResetBankedCollectables()
    {
    }

    public void ShowEventToast(EventBase? liveEvent, int? toastIndex = null)
    {
    }

    public void ShowQuestToast()
    {
    }

    public void SetMaxMultiplierLevelShown(int level)
    {
    }
}
