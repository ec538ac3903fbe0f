/*
 * Rides one level to its finish and shoots by hand at the targets that show green, waiting a given
 * reaction time first. The loop alternates between waiting for green, pressing Space and waiting
 * for the green to go, so that a ring is counted once.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class BrambleRocketTests : GameTest
{
    [Theory]
    [InlineData(0f, false)]
    [InlineData(0.5f, true)]
    public void WhoShootsAtEachGreenRingGetsThrough(float reaction, bool topSpeed)
    {
        Player.StartLevel("solarsystem01-world1-level9");
        int rings = 0;
        while (true)
        {
            Ride(() => Hero.PlayerState == eState.Finish || IsGreen());
            if (Hero.PlayerState == eState.Finish)
            {
                break;
            }

            float due = Time.Now + reaction;
            Ride(() => Time.Now >= due);
            Player.Press(Key.Space);
            Ride(() => !IsGreen());
            rings++;
        }

        Assert.Equal(7, rings);

        static bool IsGreen() => Hero.GetComponent<LockOnTargeter>()!.NextToShoot?.Target?.Transform.Find("Look/Face/Now")?.SceneObject.ActiveSelf == true;

        // The speed is held, and he shoots the Bats as they come.
        void Ride(Func<bool> condition) => Player.PlayUntil(() =>
        {
            Hero.ScoreManager.SetSpeedMeter(topSpeed ? Hero.ScoreManager.MaxSpeedMeter : 0);
            // The gunner fires only at enemies; the rings are left to the Space key above, or the
            // reaction time would not be tested.
            Player.Gunner.Shoots = Hero.GetComponent<LockOnTargeter>()!.NextToShoot?.Target is EnemyHandler;
            return condition();
        });
    }
}
