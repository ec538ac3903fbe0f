/*
 * Fills the level's HUD with more than normal play would show at one time and pictures it. Both
 * tests start a rescue level, then collect items and call the HUD directly instead of playing for
 * them. The waits let the pieces move into place first.
 */
namespace Tests;

public sealed class HudJourneys : HudTest
{
    [Journey]
    public void FullHud()
    {
        PlayRescueLevel();
        Collect(eCollectableStoreType.ZimbleBean, 5);
        Collect(eCollectableStoreType.Character);
        Hero.ScoreManager.SetSpeedMeter(5);
        Game.HUDShowQuestToast();
        Player.Wait(0.7f);
        // Stacks one score text for each tier so that they don't overlap: heights 0.15, 0.28, 0.41
        // and 0.54, with scores from 500 to 2000.
        for (int tier = 0; tier <= 3; tier++)
        {
            UIGameElements.DynamicScoreText!.CreateViewportSpaceScoreText(0.3f, 0.15f + (tier * 0.13f), 500 * (tier + 1), tier);
        }

        // An x of 1 is the very edge of the viewport, where a long score has the least room.
        UIGameElements.DynamicScoreText!.CreateViewportSpaceScoreText(1f, 0.3f, 2000, 3);
        UIGameElements.DynamicScoreText!.CreateViewportSpaceEventPointText(0.55f, 0.5f, 3, 3);
        Player.Wait(0.25f);
        Picture("full");
        // The steering hint must be fully faded by now.
        Assert.Equal(0f, Hud.GetComponentInChildren<SteeringHint>()!.GetComponent<CanvasGroup>()!.Alpha);
        Game.HideLevelHUDCollectables();
        Hero.ScoreManager.SetSpeedMeter(8);
        Player.Wait(0.3f);
        Picture("hopping away");
    }

    [Journey]
    public void ChaseHud()
    {
        PlayRescueLevel(EventID.C01);
        Collect(eCollectableStoreType.EventCCurrency, 30);
        UIGameElements.ShowAlertArrows(0.6f, 0.4f);
        Content.Load<ScoreComboBar>("ui/level/combo-bar")!.Copy(Hud).SetFraction(0.6f);
        Content.Load<HUDCollectedItem>("ui/level/collected-item")!.Copy(Hud).GetComponent<RectTransform>()!.Position = new Vector2(0f, 90f);
        Player.Wait(0.8f);
        Picture("drops and widgets");
    }
}
