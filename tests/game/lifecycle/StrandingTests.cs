using static Zimbler.Lifecycle.GameController;
using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>A player who presses whatever there is, at any moment, from the descent until he is back aboard.</summary>
public sealed class StrandingTests : RunTest
{
    private const int Rounds = 8;
    private const float LongestRoundSeconds = 240f;
    private const int PlentyOfLives = 500;

    private readonly Queue<string> m_Deeds = [];
    private Random m_Whim = null!;
    private int m_LivesDue;
    private int? m_CoinsAtFinish;

    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    [InlineData(10)]
    public void NoInputCanStrandThePlayer(int seed)
    {
        AddFile($"levels/{FirstLevelScene}.course", "* run\nStartLine\nWide coins\nCheckpoint\nWide coins\nFinish");
        m_Whim = new Random(seed);
        Board();
        Player.FramesPerSecond = 20f;
        HoldLives(PlentyOfLives);
        Shield shield = BoostManager.Instance.GetBoost<Shield>()!;
        KeepAccounts();

        for (int round = 0; round < Rounds; round++)
        {
            // "Play again" has sent him down already.
            bool replays = !IsAboard;
            var before = (Coins: Wallet.CurrencyCoins, Wallet.Stars, Finishes: Level(0).PersistentData.NumberOfTimesCompleted, shield.BoostQuantity);
            if (!replays)
            {
                BoostManager.Instance.AddAndActivateBoost<Shield>();
                GoDown();
            }

            m_CoinsAtFinish = null;
            MeddleUntilTheLevelIsLeft(everySeconds: round % 2 == 0 ? 0.25f : 1.5f);

            int finishes = m_CoinsAtFinish != null ? 1 : 0, coins = m_CoinsAtFinish ?? 0;
            Assert.Equal((PlentyOfLives - m_LivesDue, before.BoostQuantity), (Lives.NumberOfLives, shield.BoostQuantity));
            Assert.Equal(before.Finishes + finishes, Level(0).PersistentData.NumberOfTimesCompleted);
            Assert.Contains(Wallet.CurrencyCoins - before.Coins, new[] { coins, 2 * coins });
            Assert.InRange(Wallet.Stars - before.Stars, 0, finishes);

            Player.WaitUntil(() => IsAboard || Game.state == State.Calibration);
            if (IsAboard)
            {
                AssertComesHome();
            }
        }
    }

    /// <summary>A life is due for each death, and for each run that is given up from the pause.</summary>
    private void KeepAccounts()
    {
        Hero.CharacterActionCallback += action => m_LivesDue += action == eAction.Death ? 1 : 0;
        bool wasPaused = false;
        Stepped += () =>
        {
            m_LivesDue += wasPaused && !Game.IsRunActive ? 1 : 0;
            wasPaused = PausePopup.IsDisplayed && Game.IsRunActive;
            m_CoinsAtFinish ??= Hero.PlayerState == eState.Finish ? Game.CoinsCollected : null;
        };
    }

    private void MeddleUntilTheLevelIsLeft(float everySeconds)
    {
        float end = Time.UnscaledNow + LongestRoundSeconds;
        while (Game.state != State.MainMenu)
        {
            if (Time.UnscaledNow > end)
            {
                Assert.Fail($"Stranded in {Game.state}, {Hero.PlayerState}, at time scale {Time.Scale}, after:\n{string.Join('\n', m_Deeds.TakeLast(12))}");
            }

            if (m_Whim.NextDouble() * everySeconds * Player.FramesPerSecond < 1)
            {
                m_Deeds.Enqueue($"{Time.UnscaledNow:0.00} on {Top?.GetType().Name}: {Meddle()}");
            }

            Step(1, 1f / Player.FramesPerSecond);
        }
    }

    private string Meddle()
    {
        switch (m_Whim.Next(10))
        {
            case 0 or 1:
                PressEscape();
                return "Escape";
            case 2:
                InputFeed.LoseFocus();
                World.SetFocus(false);
                World.SetFocus(true);
                return "focus lost";
            case 3 when Game.state == State.LevelGameplay && Hero.GameRunning && Time.Scale > 0f:
                Hero.KillPlayer(ePlayerDeaths.Fall);
                return "a fall";
        }

        // The windows beneath the top one get their share of clicks too.
        List<Button> buttons = [];
        UIManager.Instance.SceneObject.Transform.Root.GetComponentsInChildren(buttons);
        Button? button = buttons.Count > 0 ? buttons[m_Whim.Next(buttons.Count)] : null;
        Vector2 pixel = button != null ? Canvas.PixelsOf(button.Transform).Centre : Screen.SafeArea.Centre;
        Click(pixel);
        if (m_Whim.Next(3) == 0)
        {
            Step(m_Whim.Next(4), 1f / Player.FramesPerSecond);
            (m_Whim.Next(2) == 0 ? PressEscape : (Action)(() => Click(pixel)))();
        }

        return $"click on {button?.SceneObject.Name}";
    }

    private static void PressEscape()
    {
        InputFeed.KeyDown(Key.Escape);
        InputFeed.KeyUp(Key.Escape);
    }

    private static void Click(Vector2 pixel)
    {
        InputFeed.PointerMoved(Input.MousePointer, pixel);
        InputFeed.PointerDown(Input.MousePointer, pixel);
        InputFeed.PointerUp(Input.MousePointer, pixel);
    }
}
