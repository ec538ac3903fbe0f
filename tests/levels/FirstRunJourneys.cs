using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>What a stranger meets first, from an empty data folder.</summary>
public sealed class FirstRunJourneys : StoryTest
{
    [Journey]
    public void FromBedToTheShip()
    {
        Launch();
        Player.Wait(1f);
        Picture("descent");
        Player.WaitUntil(() => Game.state == GameController.State.Intro);
        Player.Wait(1.5f);
        Picture("intro");
        Player.PlayUntil(() => Top is TutorialPopup);
        Player.Play(1f);
        Picture("steering");
        Player.PlayToRow(20);
        Player.PlayUntil(() => Top is TutorialPopup);
        Player.Play(0.6f);
        Picture("dash");
        Player.PlayToRow(52);
        Picture("the dark ship");
        Player.PlayToFinish();
        Picture("one window");
        Player.Wait(2.5f);
        Picture("summary");
        Player.WaitFor<NarrativePopup>();
        Player.Wait(3f);
        Picture("the dark cockpit");
        Assert.True(Hub.IsShown && GameProgress.Instance.HasPlayedFirstLevel);
    }

    [Fact]
    public void TheArrowKeysAndWAloneBringHimThrough()
    {
        Launch();
        Player.WaitUntil(() => Hero.GameRunning);
        Key? held = null;
        int cards = 0;
        while (Hero.PlayerState != eState.Finish)
        {
            Assert.NotEqual(eState.Damaged, Hero.PlayerState);
            PlatformReference? next = Track.RowNext.m_Instance?.GetComponentInChildren<PlatformReference>();
            float off = next == null ? 0 : next.Transform.Position.X - Hero.CurrentLane;
            Hold(off > 2 ? Key.Right : off < -2 ? Key.Left : null);
            if (next == null && Top is TutorialPopup)
            {
                // He reads it first.
                Player.Wait(2f);
                Player.Press(Key.W);
                cards++;
            }

            Step();
        }

        Assert.Equal(2, cards);

        void Hold(Key? key)
        {
            if (held != key && held is { } old)
            {
                InputFeed.KeyUp(old);
            }

            if (held != key && key is { } fresh)
            {
                InputFeed.KeyDown(fresh);
            }

            held = key;
        }
    }

    [Fact]
    public void WhoMissesTheDashLosesNothingAndIsAskedAgainUntilHeFlicks()
    {
        Launch();
        Player.Gunner.UsesSkills = false;
        int lives = LivesManager.Instance.NumberOfLives;
        Player.PlayToRow(20);
        Player.PlayUntil(() => Top is TutorialPopup);
        Player.WaitUntil(() => Hero.PlayerState == eState.Damaged);
        int runway = Track.RowCurrentIndex;

        Player.WaitUntil(() => Hero.GameRunning && Top is TutorialPopup);
        Player.Wait(2f);
        Player.Drag(new Vector2(0.5f, 0.3f), new Vector2(0f, 0.25f), seconds: 0.2f);
        Assert.True(Hero.InDash && Top is not TutorialPopup && Time.Scale == 1f);
        Player.PlayToRow(runway + 3);
        Assert.Equal(lives, LivesManager.Instance.NumberOfLives);
    }

    private void Launch()
    {
        BeginWithTheFirstRun();
        Player.FramesPerSecond = 60f;
        Player.Launch();
        Player.WaitUntil(() => Game != null && Game.state == GameController.State.Calibration);
    }
}
