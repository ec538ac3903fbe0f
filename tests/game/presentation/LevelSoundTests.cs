/*
 * Plays whole levels with a simulated player and checks which sounds start, when, how loud and
 * through which mixer group. PlayUntil drives each run: on each step it calls Listen, which logs
 * new voices in m_Started and feeds the tape if there is one, then steers and tests the condition.
 * Tests read the log for names and groups, the tape for loudness and Audio.Voices for what sounds
 * at the moment.
 */
using static Zimbler.Player.PlayerController;
using State = Zimbler.Lifecycle.GameController.State;

namespace Tests;

/// <summary>What a player hears on the way through a level.</summary>
public sealed class LevelSoundTests : GameTest
{
    private readonly SimulatedPlayer m_Player = new();
    private readonly List<(string Clip, string? Group)> m_Started = [];
    private SoundTape? m_Tape;
    /// <summary>
    /// The highest serial logged so far, by which Listen tells new voices from those it has seen.
    /// </summary>
    private long m_LastSerial;

    [Theory]
    [InlineData("solarsystem01-world1-level0", "day")]
    [InlineData("solarsystem01-world1-level1", "night")]
    public void TheWholeCircleIsHeardThroughTheGroupsThatThePlayerControls(string level, string ambience)
    {
        Boot(level);
        PlayUntil(() => Game.state == State.LevelGameplay && Hero.CheckpointActive);
        // With the pointer at zero and no steering the hero comes to harm. The checkpoint is
        // already active, so the run goes on from there and can still reach the outro.
        InputFeed.PointerMoved(0, Vector2.Zero);
        PlayUntil(() => Hero.PlayerState == eState.Damaged, steering: false);
        PlayUntil(() => Game.state == State.Outro);
        Assert.DoesNotContain(Audio.Voices.ToArray(), voice => voice.Clip.Name == "level");
        PlayUntil(() => Player.CanClick("Go On") || Game.state != State.Outro);
        Player.Press(Key.Escape);
        PlayUntil(() => Game.state == State.MainMenu);

        string[] heard = [.. m_Started.Select(sound => sound.Clip).Distinct()];
        string[] story = ["transporter", "level", "land", "checkpoint", "tumble", "revive", "celebration", "floating", "enter", "tick", "new_best", "leave"];
        // Intersect keeps the order of heard, so this checks the order in which the story's sounds
        // are first heard. The sounds in the next check may come at any time.
        Assert.Equal(story, heard.Intersect(story));
        Assert.Empty(((string[])[ambience, "jump", "trampoline", "flip", "finish", "multiplier", "bell"]).Except(heard));
        Assert.All(m_Started, sound => Assert.Equal(sound.Clip is "level" or "floating" ? "music" : "effects", sound.Group));
    }

    [Fact]
    public void EveryLandingStandsOutOfTheMusicAtOnceAndNothingClips()
    {
        var landings = new List<double>();
        StartLevel();
        m_Tape = new SoundTape();
        m_Tape.Follow();
        // Read right after the tape's first Follow, so the landing times count from the start of
        // the tape and can be used to cut it.
        double start = Audio.Now;
        Hero.CharacterActionCallback += action => landings.AddRange(action == eAction.Land ? [Audio.Now - start] : []);
        PlayUntil(() => Player.CanClick("Go On"));
        float[] heard = Hearing.Left(m_Tape.Frames);

        // The music is measured in the 0.2 s before each landing, leaving out the first five, and
        // averaged. Each landing is then compared with this one mean, not with its own
        // surroundings.
        double music = landings.Skip(5).Average(time => heard.Between(time - 0.2, time).Loudness());
        Assert.True(landings.Count > 30);
        Assert.InRange(music, -35, -22);
        Assert.All(landings, time => Assert.InRange(heard.Between(time, time + 0.03).Loudness() - music, 6, 25));
        Assert.InRange(heard.Peak(), 0.5f, SoundMix.Ceiling + 1e-4f);
    }

    [Theory]
    [InlineData(0, 1, "effects")]
    [InlineData(1, 0, "music")]
    public void TheSavedVolumesHoldFromTheStart(float music, float effects, string audibleGroup)
    {
        // The volumes are written into the save and the game is restarted, so the second level has
        // to take them from there and not from a call during play.
        StartLevel();
        (LocalData.VolumeMusic, LocalData.VolumeAmbient) = (music, effects);
        World.Quit();
        Restart();

        StartLevel();
        PlayUntil(() => Track.RowCurrentIndex == 3);

        Assert.Equal([audibleGroup], Audio.Voices.ToArray().Where(voice => voice.Gain > 0).Select(voice => voice.Source.Group!.Name).Distinct());
    }

    [Fact]
    public void ThornsRattleOnceASecondAndAHalfBeforeTheHeroReachesThem()
    {
        AddFile("levels/thorns.course", "* run\nStartLine\nWide\nWide\nWide\nWide\nWide\nWide Bramble@9\nWide\nFinish");
        StartLevel("thorns");
        PlayUntil(() => m_Started.Exists(sound => sound.Clip.StartsWith("rattle")));
        double rattled = Audio.Now;
        // Taken while the rattle still sounds, because a voice that has ended is no longer in the
        // list.
        Transform thorns = Audio.Voices.ToArray().Single(voice => voice.Clip.Name.StartsWith("rattle")).Source.Transform;

        PlayUntil(() => Hero.ModelPosition.Position.Z >= thorns.Position.Z);

        // The time runs from the rattle until the hero's model is level with the thorns along Z.
        // The range allows for steps and speed around one and a half seconds.
        Assert.InRange(Audio.Now - rattled, 1.35, 1.55);
        Assert.Single(m_Started, sound => sound.Clip.StartsWith("rattle") && sound.Group == "effects");
    }

    [Fact]
    public void ThornsThatLieBehindTheCheckpointStaySilentWhenTheHeroComesBack()
    {
        AddFile("levels/thorns.course", "* run\nStartLine\nWide\nWide Bramble@9\nWide Bramble@9\nCheckpoint\nWide\nWide\nWide\nWide\nWide\nWide\nFinish");
        StartLevel("thorns");
        PlayUntil(() => Hero.CheckpointActive);
        Assert.Contains(m_Started, sound => sound.Clip.StartsWith("rattle"));
        Player.Die();
        // The rattles from the way to the checkpoint are dropped from the log. They don't come
        // back, since m_LastSerial is kept.
        m_Started.Clear();

        // The second of listening starts when the hero runs again, so the time spent on the
        // revival doesn't count.
        PlayUntil(() => Hero.GameRunning);
        double back = Audio.Now;
        PlayUntil(() => Audio.Now > back + 1);

        Assert.DoesNotContain(m_Started, sound => sound.Clip.StartsWith("rattle"));
    }

    [Fact]
    public void AButtonClicksWhenItIsPressed()
    {
        StartLevel();
        UIManager.Instance.Push<ConnectionPopup>();
        Run(1);
        Button button = UIManager.Instance.TopPanel!.GetComponentInChildren<Button>()!;

        // The pointer works in screen coordinates, so the button's place is converted by the
        // camera of its own canvas.
        InputFeed.PointerDown(0, button.GetComponentInParent<Canvas>()!.Camera!.WorldToScreen(button.Transform.Position).AsVector2());
        // Interface sounds start a frame after the press, so one step would not be enough.
        Step(3);

        Assert.Contains(Audio.Voices.ToArray(), voice => voice.Clip.Name == "click" && voice.Source.Group!.Name == "effects");
    }

    private void PlayUntil(Func<bool> condition, bool steering = true) => RunUntil(
        () =>
        {
            // Listening comes before the condition, which can thus see sounds of the same step. It
            // has to happen each step, or a short sound could start and end unseen.
            Listen();
            if (steering && Game != null && Hero != null)
            {
                m_Player.Steer();
            }

            return condition();
        },
        seconds: 120);

    private void Listen()
    {
        m_Tape?.Follow();
        foreach (AudioVoice voice in Audio.Voices)
        {
            // The last serial moves on inside the loop, which relies on the voices being listed in
            // the order they started.
            if (voice.Serial > m_LastSerial)
            {
                m_LastSerial = voice.Serial;
                // A voice in a subgroup is logged under the parent group, and one without a group
                // under null, which fails the group checks.
                m_Started.Add((voice.Clip.Name, (voice.Source.Group?.Parent ?? voice.Source.Group)?.Name));
            }
        }
    }
}
