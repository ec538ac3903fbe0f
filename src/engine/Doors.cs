namespace Engine;

/// <summary>Every way out of a world. As made, all of them lead into memory; the window puts the real ones in.</summary>
public sealed class Doors
{
    public IClock Clock { get; set; } = new ManualClock();

    public IRandomSource Random { get; set; } = new SeededRandomSource(1);

    public IContentSource Content { get; set; } = new MemoryContentSource();

    public IDataFolder DataFolder { get; set; } = new MemoryDataFolder();

    /// <summary>The packed bundles that came with the game. It is only read.</summary>
    public IDataFolder LocalBundles { get; set; } = new MemoryDataFolder();

    public IDevice Device { get; set; } = new MemoryDevice();

    public IHttp Http { get; set; } = new MemoryHttp();

    /// <summary>Whether the game collects its garbage where nobody sees that it takes some frames' time. Without it, the runtime decides alone.</summary>
    public bool CollectsBehindCovers { get; set; } = true;

    /// <summary>The other cores. Without it, meshes and sounds are built only when something asks for them.</summary>
    public Workshop? Workshop { get; set; }
}
