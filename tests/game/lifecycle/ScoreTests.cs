using Action = Zimbler.Player.PlayerController.eAction;

namespace Tests;

public sealed class ScoreTests : GameTest
{
    public ScoreTests()
    {
        AddFile("hero/speed-meter.asset", """
            { "$type": "SpeedIncrementData",
              "m_SpeedLevels": [
                { "m_Multiplier": 0, "m_SpeedPercentage": 100 }, { "m_Multiplier": 0, "m_SpeedPercentage": 110 },
                { "m_Multiplier": 1, "m_SpeedPercentage": 120 }, { "m_Multiplier": 1, "m_SpeedPercentage": 130 },
                { "m_Multiplier": 2, "m_SpeedPercentage": 140 }, { "m_Multiplier": 2, "m_SpeedPercentage": 150 } ],
              "m_MultiplierDatas": [{ "Value": 7 }, { "Value": 14 }] }
            """);
        StartLevel();
    }

    private static ScoreManager Score => Hero.ScoreManager;

    [Theory]
    [InlineData("[50]", -1, 4)]
    [InlineData("[]", 2, 7)]
    [InlineData("[100, 150]", 0, 7)]
    [InlineData("[100, 150]", 2, 11)]
    [InlineData("[100, 150]", 5, 11)]
    public void AnAwardPicksThePercentageOfItsTierAndRoundsUp(string percentages, int tier, int points)
    {
        Awarder($"\"m_UseCategoryDefaults\": false, \"m_Percentages\": {percentages}").Award(Vector3.Zero, tier);

        Assert.Equal((points, 0), (Score.LevelScore, Score.SpeedMeterLevel));
    }

    [Fact]
    public void AwardsSpeedTheHeroUpAndCountMoreOnceTheMultiplierHasRisen()
    {
        ScoreAwarder trampoline = Awarder("\"m_Category\": \"Trampoline\"");
        trampoline.Award();
        trampoline.Award();
        trampoline.Award();

        Assert.Equal((7 + 7 + 14, 1, 1.3f), (Score.LevelScore, Score.Multiplier, Score.SpeedScalar));
    }

    [Fact]
    public void TheMeterStopsAtTheAllowedMultiplierAndADashKeepsWhatIsGainedAboveIt()
    {
        Score.MaxMultiplier = 1;
        Score.SetSpeedMeter(1);
        Score.SetSpeedMeter(5);
        Assert.Equal((3, 1), (Score.MaxSpeedMeter, Score.SpeedMeterLevel));

        ScoreAwarder dash = Awarder("");
        dash.SetDashSpeed(7.9f);
        Score.AddSpeedMeter(1);
        Assert.Equal(5, Score.SpeedMeterLevel);

        dash.FinishDashSpeed();
        Assert.Equal(2, Score.SpeedMeterLevel);
    }

    [Fact]
    public void AGainDuringADashFromAFullMeterDoesNotLeaveHimAtTheDashsLevel()
    {
        Score.MaxMultiplier = 1;
        Score.SetSpeedMeter(3);
        ScoreAwarder dash = Awarder("");

        dash.SetDashSpeed(5f);
        Score.AddSpeedMeter(1);
        dash.FinishDashSpeed();

        Assert.Equal((3, 1), (Score.SpeedMeterLevel, Score.Multiplier));
    }

    [Fact]
    public void AReviveGoesBackToWhatTheCheckpointBanked()
    {
        ScoreAwarder enemy = Awarder("\"m_Category\": \"KillEnemy\"");
        enemy.Award(Vector3.Zero, 1);
        Hero.NotifyActionChanged(Action.Checkpoint);
        enemy.Award(Vector3.Zero, 3);

        Hero.NotifyActionChanged(Action.Revive);

        Assert.Equal((7, 0), (Score.LevelScore, Score.SpeedMeterLevel));
        Assert.Equal([1, 0, 0], Score.EnemyShotTiers);
    }

    [Theory]
    [InlineData(0, 1, "spark disable")]
    [InlineData(1, 2, "spark disable, spark enable")]
    [InlineData(3, 2, "")]
    [InlineData(2, 3, "")]
    [InlineData(3, 9, "spark disable")]
    public void ASpeedEffectRestartsOnlyWhenTheMeterRisesToItsLevel(int from, int to, string callbacks)
    {
        AddFile("effect.object", """
            { "components": { "SpeedLevelEffect": { "m_ActivateLevels": [2], "m_DeactivateLevels": [4] } },
              "children": [{ "name": "spark", "components": { "Probe": {} } }] }
            """);
        SpeedLevelEffect effect = Content.Load<SpeedLevelEffect>("effect")!.Copy();
        effect.OnLevelChanged(0, 3, false);
        Probe.Take();

        effect.OnLevelChanged(from, to, false);

        Assert.Equal(callbacks, Probe.Take());
    }

    private ScoreAwarder Awarder(string fields)
    {
        AddFile("awarder.object", $$"""{ "components": { "ScoreAwarder": { {{fields}} } } }""");
        return Content.Load<ScoreAwarder>("awarder")!.Copy();
    }
}
