namespace Tests;

public sealed class EventSummaryTests : SummaryTest
{
    [Journey]
    [InlineData(EventID.A01, "Deputy", "36")]
    [InlineData(EventID.B01, "DiscoBean", "12")]
    [InlineData(EventID.C01, "JellyPrince", "12")]
    public void TheGuestsPointsAndTheOutfitsBonusBesideAFullCard(EventID guest, string outfit, string points)
    {
        Player.Boot();
        FirstSector[1].PersistentData.LevelPlayed = true;
        Player.Quit();
        RunFor(guest, outfit, deeds: 4, Rich);
        WaitForMenu();
        Picture("counted");
        Assert.Equal((points, "x3", true), (Player.Read("First/Tally/Count"), Player.Read("First/Tally/Outfit/Bonus/Label"), Player.CanClick("Watch")));

        // The pooled page remembers nothing of the run before.
        Player.LeaveSummary("Play Again");
        PlayToSummary();
        WaitForMenu();
        Assert.Empty(Top!.GetComponentInChildren<UIEventSummaryPanel>()!.ShownDisplays);
    }

    [Fact]
    public void ASkippedCountShowsItsEnd()
    {
        RunFor(EventID.A01, "Zimbler", deeds: 40, Bare);
        Counter counter = Top!.GetComponentInChildren<UIEventSummaryPanel>()!.ShownDisplays.Single().Counter;
        Player.WaitUntil(() => counter.CurrentValue > 60);
        Player.ClickAt(0.5f, 0.5f);
        Assert.Equal(120, counter.CurrentValue);
        Assert.DoesNotContain(Player.Texts, text => text == "x1");
    }

    /// <param name="deeds">Green hits for the Marshal, coin sets for the DJ, and the King's jellies.</param>
    private void RunFor(EventID guest, string outfit, int deeds, string rows)
    {
        Clock.UtcNow = GuestTest.WeekOf(guest);
        Start(rows);
        EventManager.Instance.GetEvent(guest)!.StartEvent();
        CharacterManager.Instance.SetCharacter(outfit);
        for (int deed = 0; deed < deeds; deed++)
        {
            Hero.ScoreManager.AddEnemyShotTier(3);
            Game.Collect(eCollectableStoreType.CoinSet);
            Game.Collect(eCollectableStoreType.EventCCurrency);
        }

        PlayToSummary();
    }
}
