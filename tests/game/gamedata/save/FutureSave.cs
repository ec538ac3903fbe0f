namespace Tests;

/// <summary>The save file as a newer game would write it.</summary>
[Version(0, 0, 2)]
internal sealed class FutureSave : File<FutureSave>
{
    [Saved, Version(0, 0, 2)] public long NewThing = 12345;

    public FutureSave()
        : base("comp.sav") => Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.Progress), new GameSparksBlob()]);
}
