namespace Tests;

public sealed class SectorRewardTests : ShopTest
{
    private static GameController Game => GameController.Instance;

    private static Planet Mossbell => LevelManager.Instance[0][0];

    [Fact]
    public void ASectorPaysOnceAndShowsItsBannerBeforeItsReward()
    {
        Player.Boot();
        int before = Money.Coins;
        Game.RewardPlayerAtEndOfSector(Mossbell[0], Heard);
        Game.RewardPlayerAtEndOfSector(Mossbell[0], Heard);
        Player.WaitFor<AwardTextPopup>();
        Assert.Contains(Texts.Of(LocalisationEnum.Award_Sector), Player.Texts);
        Player.WaitFor<RewardPopup>();
        Assert.Empty(Answers);
        Assert.Equal((1, 1), (CloseRewards(), Answers.Count));

        KillAndBoot();
        Game.RewardPlayerAtEndOfSector(Mossbell[0], Heard);
        Assert.Equal((before + 300, 1), (Money.Coins, Answers.Count));

        Game.RewardPlayerAtEndOfSector(Mossbell[3], null);
        Player.WaitFor<AwardTextPopup>();
        Assert.Contains(Texts.Of(LocalisationEnum.Award_World), Player.Texts);
    }

    [Fact]
    public void ARefusedRewardCallsBackAndStaysOnOffer()
    {
        Player.Boot();
        Mossbell[0].SectorRewardItem!.Costs[0] = Read<CostItem>("""{ "$type": "Resource1CostItem", "m_CostAmount": 99 }""");

        Game.RewardPlayerAtEndOfSector(Mossbell[0], Heard);

        Assert.Equal((1, false), (Answers.Count, Mossbell[0].PersistentData.RewardGivenOut));
    }

    [Fact]
    public void TheBonusIsPaidOnceAndAlwaysCallsBack()
    {
        Player.Boot();
        HoldChanceAt(0);
        Game.AwardAllBonusMissionsComplete(Mossbell[0], Heard);
        Player.WaitFor<RewardPopup>();
        Assert.Equal((1, 1), (CloseRewards(), Answers.Count));

        KillAndBoot();
        Game.AwardAllBonusMissionsComplete(Mossbell[0], Heard);
        Assert.Equal((0, 2), (CloseRewards(), Answers.Count));
    }

    private void Heard() => Answers.Add("called back");
}
