namespace Zimbler.Loading;

/// <summary>Keeps the loading screen up until the <see cref="Workshop"/> has built all that was loaded. Without a window there is none.</summary>
public sealed class PrepareContent(int jobID, params int[] dependencies) : Job(jobID, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 0.1f;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        while (World.Doors.Workshop is { IsBusy: true })
        {
            yield return Wait.NextFrame;
        }

        CompleteJob();
    }
}
