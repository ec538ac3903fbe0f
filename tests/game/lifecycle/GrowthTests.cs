namespace Tests;

public sealed class GrowthTests : ShipTest
{
    // Some things happen for the first time late, such as a hint on the strip. A leak leaves at least one object in each.
    private const int Chance = 20;

    [Theory]
    [InlineData(Save.New)]
    [InlineData(Save.Finished)]
    public void FiftyRoundsOfShipMapLevelAndSummaryLeaveNoMoreBehindThanFive(Save save)
    {
        Files.Write($"levels/{FirstLevelScene}.course", """
            * run day-sounds meadows
            StartLine
            Wide coins
            Checkpoint
            Wide set
            Wide HoveringBat@5
            Small 4
            Small 4
            Trampoline
            Wide
            Finish
            """);
        Player.FramesPerSecond = 15f;
        Board(save, () => MarkPlayed(4));
        PlayRounds(5);
        var early = new Census();

        PlayRounds(45);

        string[] grown = [.. new Census().GrownSince(early, Chance)];
        Assert.True(grown.Length == 0, string.Join('\n', grown));
    }

    private void PlayRounds(int rounds)
    {
        for (int round = 0; round < rounds; round++)
        {
            Player.GoDown();
            Player.PlayToRow(3);
            Player.Die();
            Player.PlayToFinish();
            Player.LeaveSummary();
            Player.WaitUntil(() => Hub != null && IsFree);

            // The life grows back.
            Clock.Advance(3600);
            Player.Wait(1f);
        }
    }
}
