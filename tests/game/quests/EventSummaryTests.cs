namespace Tests;

public sealed class EventSummaryTests : SummaryTest
{
    [Journey]
    public void TheMarshalsPointsAndTheOutfitsBonus()
    {
        RunForTheMarshal("Deputy", greenHits: 4);
        WaitForMenu();
        Picture("counted");
        Assert.Equal(("36", "x3"), (Player.Read("First/Words/Count"), Player.Read("First/Outfit/Bonus/Label")));

        // The pooled page remembers nothing of the run before.
        Player.LeaveSummary("Play Again");
        PlayToSummary();
        WaitForMenu();
        Assert.Empty(Top!.GetComponentInChildren<UIEventSummaryPanel>()!.ShownDisplays);
    }

    [Fact]
    public void ASkippedCountShowsItsEnd()
    {
        RunForTheMarshal("Zimbler", greenHits: 40);
        Counter counter = Top!.GetComponentInChildren<UIEventSummaryPanel>()!.ShownDisplays.Single().Counter;
        Player.WaitUntil(() => counter.CurrentValue > 60);
        Player.ClickAt(0.5f, 0.5f);
        Assert.Equal(120, counter.CurrentValue);
        Assert.DoesNotContain(Player.Texts, text => text == "x1");
    }

    private void RunForTheMarshal(string outfit, int greenHits)
    {
        Clock.UtcNow = new DateTime(2026, 1, 23, 0, 0, 0, DateTimeKind.Utc);
        Start(Bare);
        EventManager.Instance.GetEvent(EventID.A01)!.StartEvent();
        CharacterManager.Instance.SetCharacter(outfit);
        for (int hit = 0; hit < greenHits; hit++)
        {
            Hero.ScoreManager.AddEnemyShotTier(3);
        }

        PlayToSummary();
    }
}
