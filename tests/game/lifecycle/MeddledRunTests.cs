/*
 * Plays eight rounds with random input and checks after each that lives, shields, coins, stars and
 * finishes still add up. KeepAccounts hooks the game's callbacks and the step event to count what
 * ought to be spent, while MeddleUntilTheLevelIsLeft presses at random until the state is
 * MainMenu. The game's own figures are then compared with these counts. The accounts of lives and
 * shields run on through the rounds, whereas the coins of a finish are noted anew in each.
 */
using static Zimbler.Lifecycle.GameController;
using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>A player who presses whatever there is, at any moment, from the descent until he is back aboard.</summary>
public sealed class MeddledRunTests : RunTest
{
    private const int Rounds = 8;
    /// <summary>
    /// Measured in unscaled time, so that a run stuck at time scale 0 reaches the limit too.
    /// </summary>
    private const float LongestRoundSeconds = 240f;
    private const int PlentyOfLives = 500;

    private Random m_Whim = null!;
    private Monkey m_Monkey = null!;
    private int m_LivesDue;
    private int m_ShieldsLeft;
    /// <summary>
    /// Null until the hero finishes in this round, which tells a finish without coins from no
    /// finish at all.
    /// </summary>
    private int? m_CoinsAtFinish;

    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    [InlineData(10)]
    public void LivesCoinsAndBoostsAddUpWhateverIsPressed(int seed)
    {
        AddFile($"levels/{FirstLevelScene}.course", "* run\nStartLine\nWide coins\nCheckpoint\nWide coins\nFinish");
        // The monkey and the random falls draw from this one source, so the seed governs both.
        m_Whim = new Random(seed);
        m_Monkey = new Monkey(m_Whim, this);
        Board();
        Player.FramesPerSecond = 20f;
        HoldLives(PlentyOfLives);
        Shield shield = BoostManager.Instance.GetBoost<Shield>()!;
        KeepAccounts(shield);

        for (int round = 0; round < Rounds; round++)
        {
            // "Play again" has sent him down already.
            bool replays = !IsAboard;
            var before = (Coins: Wallet.CurrencyCoins, Wallet.Stars, Finishes: Level(0).PersistentData.NumberOfTimesCompleted);
            if (!replays)
            {
                BoostManager.Instance.AddAndActivateBoost<Shield>();
                m_ShieldsLeft++;
                GoDown();
            }

            m_CoinsAtFinish = null;
            MeddleUntilTheLevelIsLeft(everySeconds: round % 2 == 0 ? 0.25f : 1.5f);

            int finishes = m_CoinsAtFinish != null ? 1 : 0, coins = m_CoinsAtFinish ?? 0;
            Assert.Equal((PlentyOfLives - m_LivesDue, m_ShieldsLeft), (Lives.NumberOfLives, shield.BoostQuantity));
            Assert.Equal(before.Finishes + finishes, Level(0).PersistentData.NumberOfTimesCompleted);
            // The coins of a finish may be paid once or doubled. Without a finish both amounts are
            // 0 and nothing may arrive.
            Assert.Contains(Wallet.CurrencyCoins - before.Coins, new[] { coins, 2 * coins });
            Assert.InRange(Wallet.Stars - before.Stars, 0, finishes);

            // Leaving the level leads either aboard or straight into another run, which the next
            // round then takes over without going down itself.
            Player.WaitUntil(() => IsAboard || Game.state == State.Calibration);
            if (IsAboard)
            {
                AssertComesHome();
            }
        }
    }

    /// <summary>
    /// A life is due for each death, and for each run that is given up from the pause; a shield for each intro, also that of a
    /// restart, unless he switches it off in the beam.
    /// </summary>
    private void KeepAccounts(Shield shield)
    {
        Hero.CharacterActionCallback += action => m_LivesDue += action == eAction.Death ? 1 : 0;
        Game.OnDidBeginState += (_, state) => m_ShieldsLeft -= state == State.Intro && shield.BoostActive && m_ShieldsLeft > 0 ? 1 : 0;
        bool wasPaused = false;
        Stepped += () =>
        {
            // A pause seen at the last step and a run that is no longer active now mean that it
            // was given up. wasPaused must be updated after this line, since it stands for the
            // step before.
            m_LivesDue += wasPaused && !Game.IsRunActive ? 1 : 0;
            wasPaused = PausePopup.IsDisplayed && Game.IsRunActive;
            // Only the first step in Finish sets a number, so later changes to the counter do not
            // alter it.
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
                Assert.Fail($"Stranded in {Game.state}, {Hero.PlayerState}, at time scale {Time.Scale}, after:\n{m_Monkey.LastDeeds}");
            }

            // Turns the mean time between presses into a chance per frame. At 20 frames a second,
            // 0.25 seconds give 0.2 and 1.5 seconds about 0.033; a fall has a tenth of that.
            double chance = 1 / (everySeconds * Player.FramesPerSecond);
            m_Monkey.Meddle(chance);
            if (m_Whim.NextDouble() < chance / 10 && Game.state == State.LevelGameplay && Hero.GameRunning && Time.Scale > 0f)
            {
                m_Monkey.Note("a fall");
                Hero.KillPlayer(ePlayerDeaths.Fall);
            }

            Step(1, 1f / Player.FramesPerSecond);
        }

        m_Monkey.LetGo();
    }
}
