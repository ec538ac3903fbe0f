namespace Zimbler.Data;

/// <summary>The player's whole state in one file. This is the one to save.</summary>
[Version(0, 0, 1)]
public sealed class KestraneSaveFile : CompositeSaveFile<KestraneSaveFile>
{
    public KestraneSaveFile()
        : base("comp.sav") => Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.Progress), new GameSparksBlob()]);

    // The order is the file format.
    protected override IReadOnlyList<SaveData.File> GetFileList(VersionAttribute version) =>
        [GameProgress.Instance, Wallet.Instance, Settings.Instance, QuestSaveFile.Instance, MiscData.Instance, GameConfigurationData.Instance];

    protected override void OnInstanceCreated() => Application.Quitting += SaveBeforeQuit;
}
