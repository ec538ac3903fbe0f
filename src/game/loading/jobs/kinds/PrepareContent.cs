namespace Zimbler.Loading;

/// <summary>Keeps the loading screen up until the <see cref="Workshop"/> has built all that was loaded. Without a window there is none.</summary>
public sealed class PrepareContent(int jobID, params int[] dependencies) : Job(jobID, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 0.1f;

    /// <summary>For the boot, where nothing is in view that long frames would spoil.</summary>
    public bool Hurries { get; init; }

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        if (World.Doors.Workshop is { } workshop)
        {
            workshop.Pace = Hurries ? WorkshopPace.Hurries : WorkshopPace.Usual;
            while (workshop.IsBusy)
            {
                yield return Wait.NextFrame;
            }

            workshop.Pace = WorkshopPace.Usual;
            if (Hurries)
            {
                Resources.Settle();
            }
        }

        CompleteJob();
    }
}
