namespace Zimbler.Online;

/// <summary>Asks the player for a rating, and opens the game's page in the store.</summary>
public sealed class RateMePopup : UIPanel
{
    private Action? m_ButtonCallback;

    public override void OnPushedToStack() => m_ButtonCallback = null;

    /// <summary>The callback runs when the popup has closed, whatever the answer.</summary>
    public void InitialSetup(Action? callback) => m_ButtonCallback = callback;

    [Callable]
    public void ButtonEvent_YesButton() => Answer(rated: true);

    [Callable]
    public void ButtonEvent_Close() => Answer(rated: false);

    private static void OpenStorePage()
    {
        BuildInfoData build = BuildTool.BuildInfo;
        string link = build.GetStringValue(GameInfoKeys.AppStoreLink)
            .Replace("{0}", Uri.EscapeDataString(build.AppInfo.AndroidApplicationIdentifier));
        Application.OpenLink(link + (link.Contains('?') ? '&' : '?') + "hl=pt_BR");
    }

    private void Answer(bool rated)
    {
        if (!OnStack)
        {
            return;
        }

        KestraneMetrics.LogEventWithParameters("RateMePopupShown", new() { ["Rated"] = rated ? "True" : "False" });
        if (rated)
        {
            OpenStorePage();
        }

        // Popped first: the callback may push the next panel.
        UIManager.Instance.Pop();
        m_ButtonCallback?.Invoke();
    }
}
