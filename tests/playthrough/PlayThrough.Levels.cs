/*
 * Plays one level per call of PlayLevel, from its start until the summary is left. PlayLevel sets
 * up the run, lets RunToTheFinish carry him past his falls, books the result and hands over to
 * LeaveTheSummary. The fields m_Runs and m_ChoseAReplay carry over from one run to the next. The
 * book's pastime is switched on the way, so that playing, waiting for lives and the summary are
 * timed apart.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

// From the descent to the end of the summary.
public partial class PlayThrough
{
    private const float FramesInLevels = 30f;
    private const int LevelsBeforeTheKill = 19;
    /// <summary>
    /// The count starts at 0, so the twelfth fall still passes and the thirteenth fails the test.
    /// </summary>
    private const int MostFalls = 12;

    /// <summary>After so many he knows the summary. He clicks through its pages, for they stay, and reads the whole at its end.</summary>
    private const int SummariesWatched = 4;

    /// <summary>Besides the time for the click.</summary>
    private const float SecondsForAPage = 0.15f;

    /// <summary>
    /// Runs begun, the killed one included. It varies the seed, and it is part of the key under
    /// which a boost is fetched for the coming run.
    /// </summary>
    private int m_Runs;
    private bool m_ChoseAReplay;

    /// <summary>Whether one more finish would meet a mission.</summary>
    private static bool IsALevelShort(Sector sector) => QuestManager.Instance.GetCurrentQuestsForSector(sector)
        .Exists(mission => mission is QuestCompleteXLevels { CountsThisRun: true } && mission.GetCompleteSubTaskCount == mission.GetTotalSubTaskCount - 1);

    private void PlayLevel()
    {
        LevelField level = Game.CurrentLevelField!;
        bool isOnTheMap = !LevelManager.Instance.IsSpecialLevel(level);
        string name = Path.GetFileNameWithoutExtension(level.Path)!;
        m_Book.Pastime = Pastime.Levels;
        if (isOnTheMap)
        {
            m_Book.TurnTo(level.Sector.Planet.PlanetName);
        }

        m_Book.Write($"== {name}, with {Wallet.CurrencyCoins} coins and {Wallet.CurrencyGems} blue ones, as {Worn} {Worn.Level}");
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        // Has to come before m_Runs goes up below, since FetchingOf builds its key from the
        // present number.
        m_Book.Count("runs with a boost", BoostManager.Instance.Boosts.Count(boost => boost.BoostActive && m_Done.Contains(FetchingOf(boost))));
        Player.FramesPerSecond = FramesInLevels;
        // Each run gets a seed of its own: with m_Seed 1, the first run has 100 and the second
        // 101.
        Player.Limit(m_Limits, seed: (m_Seed * 100) + m_Runs++);
        // Adding to m_Done makes this happen once. The killed run opens no list in m_News, so the
        // count is still 19 after the restart.
        if (m_News.Count == LevelsBeforeTheKill && m_Done.Add("kill"))
        {
            Player.Play(5f);
            Note("is killed");
            Player.Kill();
            Start();
            return;
        }

        m_Book.Count("runs while saving for his outfit", Favourite.ReadyToLevelUp && !CanLevelUp ? 1 : 0);
        // Read before the run, so that the bookings after the finish can still tell a first visit
        // from a replay.
        bool isNew = !level.PersistentData.LevelPlayed;
        if (isOnTheMap && isNew)
        {
            // Opened before NoteNews, which adds to the last list. What a replay or a level off
            // the map brings is therefore put down to the latest new level.
            m_News.Add([]);
        }

        NoteNews(m_Novelties.InLevel());
        RunToTheFinish();
        m_Book.Count("finishes a chase", name.StartsWith("special-world1", StringComparison.Ordinal) ? 1 : 0);
        // m_ChoseAReplay still holds the choice made at the previous summary; LeaveTheSummary
        // overwrites it below.
        m_Book.Count(!isOnTheMap ? "levels off the map" : isNew ? "levels" : m_ChoseAReplay ? "replays for a mission" : "replays needed to get on");
        m_Book.Count("coins earned in levels", Game.CoinsCollected);
        m_Book.Write($"finishes with {Hero.ScoreManager.LevelScore} points and {Game.ZimbleBeansCollected} beans");
        LeaveTheSummary(playsAgain: isOnTheMap && isNew && level.IsLastInSector && IsALevelShort(level.Sector));
        // Restarts the clock by which the main loop decides that he is stuck between levels.
        m_LastLevel = Clock.Seconds;
    }

    private void RunToTheFinish()
    {
        bool wasReady = false;
        for (int falls = 0; ; falls++)
        {
            Player.PlayUntil(IsOver, "the finish");
            if (Hero.PlayerState == eState.Finish)
            {
                return;
            }

            Note("falls", $"after row {Track.RowCurrentIndex}");
            Assert.True(falls < MostFalls, $"He gives up:\n{m_Book.LastLines}");
            // Either he is up again, or the game asks whether to continue. Only the second case,
            // with no lives left, needs more than playing on.
            Player.WaitUntil(() => Hero.PlayerState != eState.Damaged || Top is ContinuePopup);
            if (Top is ContinuePopup && !LivesManager.Instance.HasLives)
            {
                ComeByALife();
            }
        }

        // Besides ending the run, this poll counts skills: one use for each change of CoolDown
        // from true to false. The flag lives outside the loop, so a fall does not reset it.
        bool IsOver()
        {
            if (wasReady && !Hero.ActivatedSkill.CoolDown)
            {
                Note("uses a skill", Hero.ActivatedSkill.Title);
            }

            wasReady = Hero.ActivatedSkill.CoolDown;
            return Hero.PlayerState is eState.Damaged or eState.Finish;
        }
    }

    private void ComeByALife()
    {
        m_Book.Pastime = Pastime.WaitingForLives;
        // CanSpare leaves him at least 200 coins, so he needs 300 or more to buy. Otherwise he
        // just waits for a life, for as long as AnswerUntil allows.
        if (CanSpare(100))
        {
            Note("buys lives");
            Player.Click("Continue");
            Player.WaitFor<LivesPopup>();
            Player.Click("Refill");
        }

        AnswerUntil(() => LivesManager.Instance.HasLives && Top is ContinuePopup or LevelHUD);
        m_Book.Pastime = Pastime.Levels;
    }

    private void LeaveTheSummary(bool playsAgain)
    {
        (m_Book.Pastime, Player.FramesPerSecond) = (Pastime.Summaries, FramesBetweenLevels);
        int stars = Wallet.Stars;
        Player.WaitUntil(() => Game.state == GameController.State.Outro);
        // m_Runs already includes this run, so the summaries of the first four are watched and
        // clicking starts with the fifth.
        for (int page = 0; m_Runs > SummariesWatched && page < 20; page++)
        {
            Player.Wait(SecondsForAPage);
            if (Game.state != GameController.State.Outro || Player.CanClick("Go On"))
            {
                break;
            }

            Player.ClickAt(0.5f, 0.95f);
        }

        Player.LeaveSummary(playsAgain ? "Play Again" : "Go On");
        Player.WaitUntil(() => playsAgain ? IsInALevel : !UI.Instance.IsLoadingMainMenu && Hub != null && Hub.IsShown);
        m_Book.Write("leaves the summary");
        m_Book.Count("stars", Wallet.Stars - stars);
        (m_Book.Pastime, m_ChoseAReplay) = (Pastime.Story, playsAgain);
    }
}
