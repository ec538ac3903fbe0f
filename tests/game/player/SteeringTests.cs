/*
 * Checks how touches, keys and tilt turn into sideways movement, by feeding input and comparing
 * the hero's x after exact numbers of frames. Most tests wait with PlayUntilSteering first, since
 * input has no effect at the start of a run. The lane test calls its control scheme directly with
 * Finger touches, without moving the hero.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class SteeringTests : HeroTest
{
    [Fact]
    public void ADragIsAnsweredInTheNextFrameAndLiftingStopsTheHeroDead()
    {
        PlayUntilSteering();
        InputFeed.PointerDown(0, At(0.5f));
        InputFeed.PointerMoved(0, At(0.75f));

        Step();
        // The whole answer to the drag falls into one frame. After the finger is lifted, ten more
        // frames must leave x the same, so nothing may glide on.
        Assert.Equal(16.25f * 2.6f * FrameTime, Feet.X, 1e-3f);
        InputFeed.PointerUp(0, At(0.75f));
        Step(10);

        Assert.Equal(16.25f * 2.6f * FrameTime, Feet.X, 1e-3f);
    }

    [Fact]
    public void WhereAHeldMouseGoesInAPauseDoesNotSteer()
    {
        PlayUntilSteering();
        InputFeed.PointerDown(0, At(0.5f));
        Step();
        Player.Press(Key.Escape);
        Player.WaitFor<PausePopup>();
        // Moves from 0.5 to 0.8 of the width while time stands still; none of this may be made up
        // for after the pause.
        InputFeed.PointerMoved(0, At(0.8f));
        Step();
        Player.Press(Key.Escape);
        RunUntil(() => Time.Scale > 0f);
        Run(0.3f);
        Assert.Equal(0f, Feet.X);

        InputFeed.PointerMoved(0, At(0.81f));
        Step();

        // Only the last hundredth of the width counts. The small upper limit would be passed if
        // the 0.3 from the pause were added.
        Assert.InRange(Feet.X, 0.01f, 0.1f);
    }

    [Fact]
    public void ASecondFingerChangesNothing()
    {
        PlayUntilSteering();
        InputFeed.PointerDown(0, At(0.5f));
        InputFeed.PointerDown(1, At(0.1f));
        InputFeed.PointerMoved(1, At(0.9f));
        // Lifting the second finger must not end the drag of the first, which the later move to
        // 0.49 then shows.
        InputFeed.PointerUp(1, At(0.9f));
        Step(5);
        Assert.Equal(0f, Feet.X);

        InputFeed.PointerMoved(0, At(0.49f));
        Step();

        Assert.True(Feet.X < 0f);
    }

    [Theory]
    [InlineData(Key.D, 0.1f, 1.2f)]
    [InlineData(Key.Right, 0.2f, 2.7f)]
    [InlineData(Key.A, 0.4f, -6.4f)]
    public void AKeyCarriesTheHeroFartherTheLongerItIsHeld(Key key, float seconds, float expected)
    {
        PlayUntilSteering();
        RunUntil(eAction.Land);

        InputFeed.KeyDown(key);
        Run(seconds);
        InputFeed.KeyUp(key);
        // Lets movement left over after the key is released run out before measuring. The
        // distances grow faster than the time: 0.2 seconds give 2.7, and twice that gives 6.4.
        Run(0.2f);

        Assert.Equal(expected, Feet.X, 0.3f);
    }

    [Fact]
    public void ChangingKeysTurnsTheHeroRoundAtOnce()
    {
        PlayUntilSteering();
        InputFeed.KeyDown(Key.Right);
        Run(0.2f);
        float before = Feet.X;

        InputFeed.KeyUp(Key.Right);
        InputFeed.KeyDown(Key.Left);
        Step();

        Assert.True(Feet.X < before);
    }

    [Fact]
    public void AKeyHeldWhileTheHeroCannotBeSteeredDoesNotPileUp()
    {
        Play(Straight(3));
        InputFeed.KeyDown(Key.Right);
        RunUntil(() => !Hero.StopPlayerInput);
        Assert.Equal(0f, Feet.X);

        Run(0.2f);

        // 2.7 is what a fresh press of 0.2 seconds gives, so more would mean that the time held
        // before had been stored up.
        Assert.InRange(Feet.X, 0.5f, 2.7f);
    }

    [Theory]
    [InlineData(eControlMethod.Tilt, 1f, 4f)]
    [InlineData(eControlMethod.Drag, 1f, 4f)]
    [InlineData(eControlMethod.Tap, 3.9f, 4.1f)]
    [InlineData(eControlMethod.LaneDrag, 9.9f, 10f)]
    public void KeysSteerEveryOtherSchemeToo(eControlMethod method, float least, float most)
    {
        PlayUntilSteering();
        RunUntil(eAction.Land);
        Hero.Controls = method;

        InputFeed.KeyDown(Key.Left);
        Run(0.2f);

        // The key goes left, so x is negated to compare it with positive limits.
        Assert.InRange(-Feet.X, least, most);
    }

    [Theory]
    [InlineData(TiltControlScheme.Control.BrontelAlgorithm, 0.5f, 0.068f)]
    [InlineData(TiltControlScheme.Control.BrontelAlgorithm, -1f, -0.102f)]
    [InlineData(TiltControlScheme.Control.Direct, 0.09f, 0f)]
    [InlineData(TiltControlScheme.Control.Direct, 0.5f, 0.758f)]
    public void TheFirstStepOfATilt(TiltControlScheme.Control control, float tilt, float expected)
    {
        PlayUntilSteering();
        Input.Acceleration = Vector3.UnitX * tilt;
        // The tilt is in place for two frames before the scheme is chosen, so the step measured
        // below is the first one the scheme answers.
        Step(2);
        Hero.Controls = eControlMethod.Tilt;
        ((TiltControlScheme)Hero.ControlScheme).ControlType = control;

        Step();

        // Direct ignores a tilt of 0.09. The other algorithm is not proportional: twice the tilt,
        // the other way, gives 1.5 times the step.
        Assert.Equal(expected, Feet.X, 1e-3f);
    }

    [Fact]
    public void ALaneSwipeIsDroppedWhileTwoAreWaiting()
    {
        PlayUntilSteering();
        Hero.Controls = eControlMethod.LaneDrag;
        ControlScheme lanes = Hero.ControlScheme;
        foreach (float from in (float[])[0f, 100f, 200f])
        {
            lanes.OnDown(new Finger(At(0.5f)));
            lanes.OnDragged(new Finger(At(0.61f)));
            // Each swipe starts from a position of its own, so the final x tells which swipe was
            // the last to be accepted.
            lanes.Update(from, invert: false);
            lanes.OnDragEnded(new Finger(At(0.61f)));
        }

        float x = 0f;
        for (int i = 0; i < 200; i++)
        {
            x = lanes.Update(x, invert: false);
        }

        // The second swipe leads from 100 one lane of 10 units on to 110. Had the third been
        // accepted, x would end beyond 200.
        Assert.Equal(110f, x);
    }

    /// <summary>
    /// Takes a share of the width, so that drags mean the same at any screen size.
    /// </summary>
    private static Vector2 At(float across) => new(Screen.Width * across, Screen.Height * 0.4f);

    private sealed record Finger(Vector2 position) : ITouch
    {
        public TouchPhase phase => TouchPhase.Moved;

        /// <summary>
        /// The same number for each touch, so the swipes count as coming from one finger.
        /// </summary>
        public int fingerId => 7;
    }
}
