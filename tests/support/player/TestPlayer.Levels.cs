using System.Runtime.CompilerServices;
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed partial class TestPlayer
{
    private const float LongestLevelSeconds = 300f;

    private SimulatedPlayer m_Steering = new();

    /// <summary>Whether he goes for pickups, as he does unless told otherwise.</summary>
    public bool Collects { get => m_Steering.Collects; set => m_Steering.Collects = value; }

    private static PlayerController Hero => PlayerController.Instance;

    /// <summary>Shoots and uses the skill while he plays, unless told not to.</summary>
    public SimulatedGunner Gunner => m_Steering.Gunner;

    /// <summary>Until the program ends he plays no better than this. The seed decides how he errs.</summary>
    public void Limit(SimulatedLimits limits, int seed) => m_Steering = new SimulatedPlayer(limits, seed);

    /// <summary>Boots into a level and waits until the hero sets off.</summary>
    public void StartLevel(string level)
    {
        Launch(level);
        WaitUntil(() => GameController.Instance != null && GameController.Instance.state == GameController.State.LevelGameplay, "the level to start");
    }

    /// <summary>Steers the hero until the condition holds. A death on the way fails the test.</summary>
    public void PlayUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        ComeBack();
        for (float frames = LongestLevelSeconds * FramesPerSecond; !condition(); Frame())
        {
            if (Hero.PlayerState == eState.Damaged || frames-- <= 0f)
            {
                string fate = Hero.PlayerState == eState.Damaged ? $"died ({Hero.DeathType})" : "gave up";
                GiveUp($"Playing until {what}, he {fate} after row {GeneratedTrackManager.Instance.RowCurrentIndex}, at {Hero.CurrentPlayerPosition}.");
            }

            m_Steering.Steer();
        }
    }

    /// <summary>Whether he steers round what would hurt him.</summary>
    public bool Dodges { get => m_Steering.Dodges; set => m_Steering.Dodges = value; }

    public void Play(float seconds)
    {
        float end = Time.UnscaledNow + seconds;
        PlayUntil(() => Time.UnscaledNow >= end, $"{seconds} s have passed");
    }

    /// <summary>Plays until the hero has landed on this row, or on the first after it.</summary>
    public void PlayToRow(int row)
    {
        PlayUntil(() => GeneratedTrackManager.Instance.RowCurrentIndex >= row || Hero.PlayerState == eState.Finish, $"row {row}");
        Assert.True(GeneratedTrackManager.Instance.RowCurrentIndex >= row, $"The level ends before row {row}.");
    }

    public void PlayToFinish() => PlayUntil(() => Hero.PlayerState == eState.Finish, "the finish");

    /// <summary>After a death: goes on from the checkpoint if he is asked, and waits for the hero.</summary>
    public void ComeBack()
    {
        if (Hero.PlayerState == eState.Damaged)
        {
            m_Steering.LetGo();
        }

        WaitUntil(() => Hero.PlayerState != eState.Damaged || TopPanel is ContinuePopup, "the hero to come back");
        if (TopPanel is ContinuePopup)
        {
            Click("Continue");
            WaitUntil(() => Hero.GameRunning, "the hero to run again");
        }
    }

    /// <summary>Steers off the way until the hero is lost.</summary>
    public void Die()
    {
        WaitUntil(() => Hero.GameRunning, "the hero to run");
        InputFeed.PointerDown(Mouse, MoveTo(Pixels(new Vector2(0.98f, 0.3f))));
        Frame();
        InputFeed.PointerMoved(Mouse, Pixels(new Vector2(0.02f, 0.3f)));
        WaitUntil(() => Hero.PlayerState == eState.Damaged, "the hero to fall");
        InputFeed.PointerUp(Mouse, Input.MousePosition);
    }
}
