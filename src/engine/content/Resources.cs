namespace Engine;

/// <summary>The content that code asks for by a fixed name; it lies in the folder "Resources".</summary>
public static class Resources
{
    public const string Folder = "Resources/";

    /// <summary>Raised before memory is given back, so that others let go of what they can do without.</summary>
    public static event Action? GivingBackMemory;

    public static T? Load<T>(string name)
        where T : EngineObject => Content.Load<T>(Folder + name);

    public static AssetLoad<T> LoadAsync<T>(string name)
        where T : EngineObject => Content.LoadAsync<T>(Folder + name);

    public static string? LoadText(string name) => Content.LoadText(Folder + name);

    /// <summary>
    /// Forgets content that has long been out of use, and hands all that is free back to the system, which takes some frames' time.
    /// Only for behind a cover.
    /// </summary>
    public static void GiveBackMemory()
    {
        GivingBackMemory?.Invoke();
        Content.Cache.ReleaseUnused(() => Collect(GC.MaxGeneration, GCCollectionMode.Aggressive));
        Settle();
    }

    /// <summary>
    /// What has just been made counts as young until it has come through two collections, and makes them last longer than a frame.
    /// So they are better done behind a cover.
    /// </summary>
    public static void Settle()
    {
        Collect(1, GCCollectionMode.Forced);
        Collect(1, GCCollectionMode.Forced);
    }

    /// <summary>Collects what nothing refers to any more. A good thing to do behind a loading screen.</summary>
    public static Operation ReleaseUnused()
    {
        Collect(GC.MaxGeneration, GCCollectionMode.Optimized);
        return Operation.Later();
    }

    private static void Collect(int generation, GCCollectionMode mode)
    {
        if (World.Doors.CollectsBehindCovers)
        {
            GC.Collect(generation, mode, blocking: mode != GCCollectionMode.Optimized, compacting: mode == GCCollectionMode.Aggressive);
        }
    }
}
