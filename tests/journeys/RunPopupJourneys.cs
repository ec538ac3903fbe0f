/*
 * Covers the popups that interrupt or precede a run: pause, death, restart, lost rewards and the
 * level start. Each journey boards the ship first, then brings the run or the player's holdings
 * into the state that a popup depends on. The helpers inherited from RunTest start, pause and end
 * the run, and check whether the player comes back to it or goes home.
 */
namespace Tests;

public sealed class RunPopupJourneys : RunTest
{
    [Journey]
    public void PauseAndDeath()
    {
        Board();
        // The level must have both beans and secret routes, so that the popups have both to show.
        LevelField level = LevelManager.Instance.Levels.First(level => level is { ZimbleBeansInLevel: > 0, SecretRoutesInLevel: > 0 });
        BoostManager.Instance.AddAndActivateBoost<Shield>();
        StartRun(level);
        Player.PlayUntil(() => Hero.CheckpointActive && Top is LevelHUD);
        Player.Play(1f);
        Pause();
        Picture("paused");
        Player.Click("Continue");
        Fall();
        Picture("a life is left");
        Player.Click("Continue");
        Player.WaitUntil(() => Top is LevelHUD);
        HoldLives(1);
        // ToList finishes the query before the first quest is skipped, so skipping cannot disturb
        // the enumeration.
        QuestManager.Instance.GetAllQuestsForLevel(level).ToList().ForEach(QuestManager.Instance.SkipQuest);
        Fall();
        Picture("last life");
    }

    [Journey]
    public void PauseWithNothingToLose()
    {
        Board();
        StartRun();
        HoldLives(0);
        Pause();
        Picture("paused");
    }

    [Journey]
    public void Prompts()
    {
        Board();
        StartRun();
        // Time is stopped by hand because the popups are opened directly, without a fall.
        // Continuing must bring the run back.
        Time.Scale = 0f;
        Player.Open<RestartScreen>();
        Picture("restart screen");
        Player.Click("Continue");
        AssertComesToRun();
        Assert.Equal(1, UIManager.Instance.StackSize);

        Time.Scale = 0f;
        Player.Open<LostRewardsPopup>();
        Picture("lost rewards");
        Player.Click("Continue");
        AssertComesToRun();

        Player.Open<RestartPopup>(popup =>
        {
            popup.SetupRestartButton();
            popup.SetupCoinContinueButton(150, Resources.Load<SceneObject>("store/coin"));
        });
        Picture("restart prompt");
        Player.Open<LostRewardsPopup>();
        // Escape is pressed with the lost rewards on top of the restart prompt. Unlike Continue
        // above, it must lead home.
        Player.Press(Key.Escape);
        AssertComesHome();
    }

    [Journey]
    public void StartLevelWithAnOutfit()
    {
        Board();
        BoostManager.Instance.UnlockAllBoosts();
        BoostManager.Instance.AddAndActivateBoost<Shield>();
        CharacterManager.Instance.UnlockAllCharacters();
        Player.Open<StartLevelPopup>(popup => popup.Initialize(Level(1), () => GoDown(Level(1)), null));
        Picture("level");
        // Steps on to the first outfit that has a power icon, since only there can Power be
        // clicked below. At least one outfit must have one, or the loop would not end.
        while (CharacterManager.Instance.CurrentCharacter.PowerIcon == null)
        {
            Player.Click("Next");
            Player.Wait(0.3f);
        }

        Assert.Equal(CharacterManager.Instance.CurrentCharacter.DisplayName, Player.Read("Outfit Name"));
        Player.Click("Power");
        Player.WaitFor<AbilityPopup>();
        Player.Click("OK");
        Player.WaitFor<StartLevelPopup>();
        Player.Click("Body/Play");
        Player.Wait(0.3f);
        Picture("taking off");
        Player.WaitUntil(() => Game.state == GameController.State.Calibration);
    }
}
