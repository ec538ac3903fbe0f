using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

public sealed class NavigationHUDTests : MapPanelTest
{
    [Fact]
    public void WithoutALifeTheCardStaysAndWithOneTheLevelStarts()
    {
        BootWithPlayed(0);
        OpenMap(View.Sector);
        Click(Site.GetLevel(0)!);
        Assert.Equal("5", Player.Read("Counters/Life Count/Number"));
        while (LivesManager.Instance.HasLives)
        {
            LivesManager.Instance.SpendLife();
        }

        Player.Click("Play Level");
        Player.WaitFor<LivesPopup>();
        Press(Key.Escape);
        Player.Wait(1f);
        Assert.Equal(("0", "----", false), (Player.Read("Counters/Life Count/Number"), Player.Read("Level Card/Best/Label"), Map.IsStartingLevel));

        LivesManager.Instance.IncreaseLives(1);
        Player.DoubleClicksAfter = 0.05f;
        Player.Click("Play Level");
        RunUntil(GameController.State.LevelGameplay);
        Assert.Same(Galaxy[0][0][0][0], Game.CurrentLevelField);
    }

    [Fact]
    public void TheCompletionIsThePlanetsFromAfarAndTheSectorsNearBy()
    {
        BootWithPlayed(4);
        OpenMap(View.Planet);
        Assert.Equal($"{400 / Galaxy[0][0][0].TotalToCompleteInSector}%", Player.Read("Completion/Label"));
        Press(Key.Escape);
        Assert.Equal($"{400 / Galaxy[0][0].TotalToCompleteOnPlanet}%", Player.Read("Completion/Label"));
        OpenMap(View.Sector, planet: 1);
        Assert.Equal("???", Player.Read("Completion/Label"));
        Player.Click("To Ship");
        Player.WaitFor<ShipHUD>();
    }

    [Fact]
    public void AHintIsGoneForGoodOnceItWasFollowed()
    {
        string hint = Hinted();
        Assert.Contains(hint, Player.Texts);
        Press(Key.Right);
        Assert.DoesNotContain(hint, Player.Texts);
        Player.Quit();
        Assert.DoesNotContain(Hinted(), Player.Texts);

        string Hinted()
        {
            BootWithPlayed(0);
            OpenMap(View.Planet);
            return Texts.Of(LocalisationEnum.Map_TurnHint);
        }
    }

    [Fact]
    public void TheSkillsGoRoundAndTheChoiceOutlastsAKill()
    {
        BootWithPlayed(0);
        OpenMap(View.Sector);
        Click("Previous Skill");
        Assert.Equal(("Sun Blaster Lv: MAX", false), (Player.Read("Skill Level"), Player.CanClick("Upgrade Skill")));
        Player.Kill();
        BootWithPlayed(0);
        OpenMap(View.Sector);
        Assert.IsType<SunBlasterSkill>(Hero.ActivatedSkill);
        Click("Next Skill");
        Assert.Equal("Jet Dash Lv: 1", Player.Read("Skill Level"));
    }

    [Fact]
    public void AnUpgradeIsBoughtOnceAndAKillLeavesPriceAndLevelOrNeither()
    {
        BootWithPlayed(0);
        int price = Hero.UpgradeCost;
        Wallet.CurrencyCoins = price - 1;
        OpenMap(View.Sector);
        Assert.Equal(($"{price - 1}", false), (Player.Read("Counters/Coin Count/Number"), Player.CanClick("Upgrade Skill")));

        Player.Click("Too Dear");
        Player.Click("Buy Upgrade");
        Player.WaitFor<NoFundsPopup>();
        Assert.Equal(price - 1, Wallet.CurrencyCoins);
        Press(Key.Escape);

        Wallet.CurrencyCoins = 9000;
        KestraneSaveFile.Instance.Save();
        OpenMap(View.Sector);
        Player.Click("Upgrade Skill");
        Player.Press(Key.Right);
        Press(Key.Escape);
        Assert.Equal(((0, 0, 0), View.Sector), (Place, Map.CurrentView));

        Player.DoubleClicksAfter = 0.1f;
        List<MemoryDataFolder> states = Player.DataAtEveryFrame(() =>
        {
            Player.Click("Upgrade Skill");
            Click("Buy Upgrade");
        });
        Assert.Equal([(9000, "Jet Dash Lv: 1"), (9000 - price, "Jet Dash Lv: 2")], states.Select(data =>
        {
            Player.Kill(data);
            BootWithPlayed(0);
            OpenMap(View.Sector);
            return (Wallet.CurrencyCoins, Player.Read("Skill Level"));
        }).Distinct());
    }

    [Fact]
    public void TheExperienceBarRollsOverAndKeepsTheRest()
    {
        BootWithPlayed(0);
        OpenMap(View.Galaxy);
        XPData table = GenericDataManager.Instance.XPData;
        Slider bar = Sight.Named("Ship XP/Bar").Single().GetComponent<Slider>()!;
        Award(table.ShipXPRequired(2) - 5, 5 + table.ShipXPRequired(3) / 2, level: 1);
        Assert.Equal(0.5f, bar.Value, 0.02f);
        Assert.Equal("Level 2", Sight.Named("Ship XP/Level").Single().GetComponent<Label>()!.Text);
        Award(0, 0, level: 1);
        Assert.Equal(0.5f, bar.Value, 0.02f);
        Award(0, 1, table.MaxLevel);
        Assert.Equal((1f, false), (bar.Value, bar.IsActiveAndEnabled));

        void Award(int start, int amount, int level)
        {
            bool done = false;
            Map.ShowXPReward(start, amount, level, () => done = true);
            Player.WaitUntil(() => done);
            Player.Wait(0.1f);
        }
    }

    [Fact]
    public void ZimblerWearsTheCurrentOutfitAndNoOther()
    {
        BootWithPlayed(0);
        OpenMap(View.Galaxy);
        CharacterManager.Instance.SetCharacter("Bellringer");
        OpenMap(View.Galaxy);
        PanelZimbler figure = Panel.GetComponentInChildren<PanelZimbler>()!;
        Assert.StartsWith("Bellringer", figure.OutfitName);
        Assert.Single(Sight.Named("HUD/Hero/Hat"));
    }

    [Theory]
    [InlineData(ShipHubController.ShipCharacters.AI, "Idle_Start Happy Idle_Start Talking Idle_Start")]
    [InlineData(ShipHubController.ShipCharacters.Chef, "")]
    public void OnlyTheAIFloatsInBesideItsWordsFeelsAsItDoesAboardAndThenTalks(ShipHubController.ShipCharacters who, string seen)
    {
        BootWithPlayed(0);
        OpenMap(View.Sector);
        ShipCharacter speaker = ShipHubController.Instance.GetCharacter(who)!;
        speaker.SetCharacterState(ShipCharacter.States.Happy, null);
        var popup = UIManager.Instance.Push<NarrativePlanetViewPopup>()!;
        popup.InitialSetup(new string('o', 90), speaker, eVoiceEmotion.Default, SpeechPopup.Position.Left, null);

        List<string> states = [];
        for (double end = Clock.Seconds + 6; Clock.Seconds < end;)
        {
            Player.Wait(0.05f);
            if (popup.GetComponentInChildren<CrewFigure>() is { } guide && guide.GetComponent<Animator>()!.GetState().Name is var state && state != states.LastOrDefault())
            {
                states.Add(state);
            }
        }

        Assert.Equal(seen, string.Join(' ', states));
    }
}
