/*
 * Checks that PlatformDip lowers a platform for a while and gives back its height, even if the
 * platform is moved or another dip begins meanwhile. Begin takes the platform and Advance moves
 * the dip on by seconds; the constant curve keeps it 2 units down for the whole half second, so
 * the heights are easy to foresee.
 */
namespace Tests;

public sealed class PlatformDipTests : WorldTest
{
    private readonly PlatformDip m_Dip = new(seconds: 0.5f, Curve.Constant(2f));

    [Fact]
    public void APlatformComesBackToItsHeightWhereverItHasBeenCarried()
    {
        Transform platform = PlatformAt(3f);
        m_Dip.Begin(platform);
        m_Dip.Advance(0.25f);
        Assert.Equal(new Vector3(0f, 1f, 0f), platform.LocalPosition);

        // Moves the platform during its dip: only the height may be restored, as putting back the
        // whole old position would undo the move.
        platform.LocalPosition += Vector3.UnitX;
        m_Dip.Advance(0.25f);
        Assert.Equal(new Vector3(1f, 3f, 0f), platform.LocalPosition);
    }

    [Fact]
    public void NoneStaysDownWhenTheNextLandingComesEarly()
    {
        (Transform first, Transform second) = (PlatformAt(3f), PlatformAt(7f));
        // Each dip is cut off halfway. Beginning the second must release the first to 3, and
        // beginning the second again at its lowered height of 5 must not take 5 for its rest
        // height.
        foreach (Transform platform in new[] { first, second, second })
        {
            m_Dip.Begin(platform);
            m_Dip.Advance(0.25f);
        }

        m_Dip.Advance(0.25f);
        Assert.Equal((3f, 7f), (first.LocalPosition.Y, second.LocalPosition.Y));
    }

    private static Transform PlatformAt(float height)
    {
        Transform platform = Spawn<BoxCollider>().Transform;
        platform.LocalPosition = new Vector3(0f, height, 0f);
        return platform;
    }
}
