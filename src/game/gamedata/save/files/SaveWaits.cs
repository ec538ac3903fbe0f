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
}
