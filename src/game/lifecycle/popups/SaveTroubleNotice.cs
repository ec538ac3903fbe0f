using SaveData;

namespace Zimbler.Lifecycle;

/// <summary>Tells the player, once for each kind, that progress was lost or is not being saved. It waits until no scene of the story plays.</summary>
public sealed class SaveTroubleNotice : Component
{
    private static readonly (SaveTrouble Trouble, LocalisationEnum Text)[] s_Texts =
    [
        (SaveTrouble.OlderCopy, LocalisationEnum.SaveTrouble_OlderCopy),
        (SaveTrouble.Reset, LocalisationEnum.SaveTrouble_Reset),
        (SaveTrouble.NewerGame, LocalisationEnum.SaveTrouble_NewerGame),
        (SaveTrouble.NotSaved, LocalisationEnum.SaveTrouble_NotSaved),
    ];

    private SaveTrouble m_Told;

    private static bool HubIsAtRest =>
        ShipHubController.Instance is { } hub && hub != null && (hub.IsIdle || PlanetMenuController.Instance is { AcceptsInput: true, AllowClicking: true });

    // Whoever has lost everything begins with the first run, and should not have to finish it to learn why.
    private static bool FirstRunCanPause => !GameProgress.Instance.HasPlayedFirstLevel && GameController.Instance is { CanPause: true };

    protected override void OnFrame()
    {
        SaveTrouble untold = KestraneSaveFile.Instance.Trouble & ~m_Told;
        if (untold != SaveTrouble.None && !UIManager.Instance.IsFading && (HubIsAtRest || FirstRunCanPause))
        {
            Tell(untold);
        }
    }

    private void Tell(SaveTrouble untold)
    {
        var (trouble, text) = Array.Find(s_Texts, entry => untold.HasFlag(entry.Trouble));
        m_Told |= trouble;
        PausePopup.Open();
        UIManager.Instance.Push<GenericMessagePopup>()?.InitialSetup(Texts.Of(text), null);
    }
}
