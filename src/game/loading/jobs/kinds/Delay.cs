/*
 * Waits in game time, which depends on the time scale; RestartInitialLoadingService sets that to 1
 * before it boots the game.
 */
namespace Zimbler.Loading;

/// <summary>Lets some seconds of game time pass.</summary>
public sealed class Delay(float delayTime, int loadID, params int[] dependencies) : Job(loadID, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 0.1f;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        yield return Wait.Seconds(delayTime);
        CompleteJob();
    }
}
