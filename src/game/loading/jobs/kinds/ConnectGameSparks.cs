namespace Zimbler.Loading;

/// <summary>Gives the backend some seconds to become available. No other job waits for that.</summary>
public sealed class ConnectGameSparks(float maxTime, params int[] dependencies)
    : Job(InitServicesJobIDs.ConnectGameSparks, LocalisationEnum.ContactingServer, dependencies)
{
    public override float Weight => 0.1f;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        for (float waited = 0f; !Backend.Client.Available && waited < maxTime; waited += Time.DeltaTime)
        {
            yield return Wait.NextFrame;
        }

        CompleteJob();
    }
}
