/*
 * Checks two things in the second world's levels: the shader values that skies share, and the
 * loudness of the express.
 */
namespace Tests;

public sealed class CinderglassTests : GameTest
{
    [Theory]
    [InlineData("solarsystem01-world2-level0")]
    [InlineData("solarsystem01-world2-level6")]
    [InlineData("solarsystem01-world2-level7")]
    public void ASkyWithColoursOfItsOwnKeepsWhatAllOfThemShare(string level)
    {
        Player.StartLevel(level);

        Assert.True(ShaderGlobals.Values.GetNumber("_Lakes") > 0);
        Assert.Same(Content.Load<Texture>("textures/billows"), ShaderGlobals.Values.GetTexture("_Clouds"));
    }

    [Fact]
    public void TheExpressGrowsLouderAsHeCatchesUpAndFallsSilentWhenItMelts()
    {
        Player.StartLevel("solarsystem01-world2-level9");
        Player.Play(1f);
        float atFirst = Chuff();

        Player.Play(30f);
        // The gain must at least double within 30 seconds, and the lower bound rules out silence
        // at the start.
        Assert.InRange(atFirst, 0.01f, Chuff() / 2);

        Player.PlayToFinish();
        Player.Wait(2f);
        // With no such voice left, the sum is 0.
        Assert.Equal(0, Chuff());

        static float Chuff() => Audio.Voices.ToArray().Where(voice => voice.Clip.Name == "chuff").Sum(voice => voice.Gain);
    }
}
