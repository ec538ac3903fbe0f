namespace Zimbler.Data;

/// <summary>Work that a save file puts off until other data is ready. The condition is tested at once, then once a frame.</summary>
internal static class SaveWaits
{
    public static void Until(Func<bool> isReady, Action work) => TimeUtils.RunUpdate(() =>
    {
        bool ready = isReady();
        if (ready)
        {
            work();
        }

        return !ready;
    });

    /// <summary>Waits for a start-up that has the refresh of the static data still before it: by then the saves are read.</summary>
    public static void UntilStaticDataRefresh(Action work) =>
        Until(() => LoadingService.Instance is BootLoadingService boot && !boot.IsJobComplete(InitialJobIDs.DownloadStaticData), work);
}
