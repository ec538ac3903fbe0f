namespace Zimbler.Loading;

/// <summary>Makes one call when its turn has come.</summary>
public sealed class DelegateStep(Action runDelegate, int loadID, params int[] dependencies) : Job(loadID, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 0;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        runDelegate();
        CompleteJob();
    }
}
