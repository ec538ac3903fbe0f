namespace Tests;

public sealed class SummaryJourneys : SummaryTest
{
    [Journey]
    public void PageAfterPageAndThenAPoorerRun()
    {
        Start(Rich);
        PlayToSummary();
        Player.Wait(0.9f);
        Picture("counting");
        Assert.InRange(int.Parse(Player.Read("Coins")), 1, Game.CoinsCollected - 1);
        Player.Wait(2.9f);
        Picture("new best");
        Player.WaitUntil(() => Wallet.Stars == 1);
        Player.Wait(0.9f);
        Picture("star");
        Assert.False(Player.CanClick("Go On"));
        WaitForMenu();
        Picture("menu");
        Assert.Equal(("2/3", $"{Game.CoinsCollected}", "1/1"), (Player.Read("Beans"), Player.Read("Coins"), Player.Read("Secrets")));
        Assert.Equal($"{Hero.ScoreManager.LevelScore}", Player.Read("Plate/Count"));
        Assert.Equal(Content.Load<Sprite>("characters/beans/spotted"), Top!.GetComponentInChildren<SummaryScreenFilling>()!.GetComponent<CanvasImage>()!.Sprite);
        Assert.NotEmpty(Player.Read("New Best"));

        Record.RegisterHighScore(1_000_000);
        CharacterManager.Instance.SetCharacter("Deputy");
        CharacterManager.Instance.CurrentCharacter.RewardXP(CharacterManager.Instance.CurrentCharacter.XPForNextLevel);
        Player.LeaveSummary();
        PlayToSummary();
        Assert.Equal(4 + 1, Player.Texts.Count());
        WaitForMenu();
        Picture("no star, and a full outfit");
        Assert.Contains(Texts.Of(LocalisationEnum.Wardrobe_Awaits), Player.Texts);
        Assert.DoesNotContain(Texts.Of(LocalisationEnum.Summary_NewBest), Player.Texts);
        Assert.DoesNotContain(Texts.Of(LocalisationEnum.Summary_Mission), Player.Texts);
        Assert.Equal(("2/3", 1), (Player.Read("Beans"), Top.Transform.Find("Card/Found")!.SceneObject.GetInterfacesInChildren<SummaryScreenFilling>(true).Count()));
    }

    [Journey]
    public void TheCoinsAreDoubledWhileTheSummaryHolds()
    {
        Player.Boot();
        FirstSector[1].PersistentData.LevelPlayed = true;
        Player.Quit();
        Start(Rich);
        PlayToSummary();
        Top!.Transform.Find("Card/Level Name")!.GetComponent<Label>()!.Text =
            LevelManager.Instance.Levels.Select(level => level.Meta!.LocalisedName).MaxBy(name => name.Length)!;
        Player.Wait(5.5f);
        Picture("offer");
        (int coins, int purse) = (Game.CoinsCollected, Wallet.CurrencyCoins);

        Player.Click("Watch");
        Player.WaitFor<LocalAdvertPanel>();
        Player.Wait(5f);
        Assert.Equal(0, Wallet.Stars);
        Player.Press(Key.Escape);
        WaitForMenu();
        Picture("doubled");

        Assert.Equal(($"{2 * coins}", purse + coins, 1), (Player.Read("Coins"), Wallet.CurrencyCoins, (int)Wallet.Stars));
        Player.LeaveSummary();
    }

    [Journey]
    public void Bars()
    {
        Start(Bare);
        Hero.RunEnd();
        CharacterManager.CharacterData outfit = CharacterManager.Instance.CurrentCharacter;
        outfit.RewardXP(outfit.XPForNextLevel);
        LevelSummary panel = Player.Open<LevelSummary>(panel => panel.GetComponentInChildren<OutfitLevelupBar>(true)!.Setup(outfit, 1f, 0f));
        LevelSummaryBar[] bars = [.. panel.SceneObject.GetInterfacesInChildren<LevelSummaryBar>(true)];
        foreach ((LevelSummaryBar bar, int start, int found, int total) in new[] { (bars[0], 2, 5, 5), (bars[1], 0, 0, 0) })
        {
            bar.HideBar();
            bar.StartValue = start;
            bar.TotalCollected = found;
            bar.TotalInLevel = total;
            bar.CollectionString = $"{{0}}/{total}";
            panel.StartRoutine(bar.ShowBar());
        }

        Player.WaitUntil(() => Player.Read("Beans") == "4/5");
        Picture("filling");
        Assert.Equal([0.8f, 1f], bars.Select(bar => bar.Transform.Find("Fill")!.GetComponent<CanvasImage>()!.Fill));
        Assert.Equal([false, true], bars.Select(bar => bar.Transform.Find("None")!.SceneObject.ActiveSelf));
        Player.WaitUntil(() => bars[0].GetComponentInChildren<TweenScale>()!.IsPlaying);
        Assert.Equal("5/5", Player.Read("Beans"));
    }
}
