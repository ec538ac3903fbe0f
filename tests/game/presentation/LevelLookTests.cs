/*
 * Starts a real level and checks that its look is in place: the sky object, the playing zone
 * particles and the fog picture, which two rounds of rendering must draw just once.
 */
namespace Tests;

public sealed class LevelLookTests : GameTest
{
    [Fact]
    public void ALevelBringsItsSkyItsDriftingParticlesAndOneFogPicture()
    {
        int fogPictures = 0;
        Camera.Painter = camera => fogPictures += camera.Target is { Name: "Fog" } ? 1 : 0;

        StartLevel();
        Step();
        Camera.RenderAll();
        Camera.RenderAll();

        var look = StandardShaderController.Instance.Current!;
        Assert.Equal(1, fogPictures);
        Assert.True(SceneObject.Find(look.FogTemplate!.Name) != null);
        Assert.True(ZoneParticlesController.Instance.GetComponentInChildren<ParticleSystem>()!.IsPlaying);
    }
}
