namespace Zimbler.Data;

/// <summary>
/// Several save files in one payload, so that they are always saved and loaded together.
/// The members' own copies are read only when the composite has none.
/// </summary>
public abstract class CompositeSaveFile<T>(string filename) : File<T>(filename)
    where T : CompositeSaveFile<T>, new()
{
    /// <summary>The members in payload order; empty until the first load, save or reset.</summary>
    public IReadOnlyList<SaveData.File> Files { get; private set; } = [];

    public override bool IsDirty => base.IsDirty || Files.Any(file => file.IsDirty);

    // A build with more members may have written the copy.
    private protected override bool AllowsSurplus => true;

    public override void Reset()
    {
        base.Reset();
        LoadFileList(Version!);
        foreach (SaveData.File file in Files)
        {
            file.Reset();
        }
    }

    public void LoadFileList(VersionAttribute version)
    {
        Files = GetFileList(version);
        foreach (SaveData.File file in Files)
        {
            file.Composite = this;
        }
    }

    /// <summary>The members of a payload that was written at the given version.</summary>
    protected abstract IReadOnlyList<SaveData.File> GetFileList(VersionAttribute version);

    private protected override IReadOnlyList<SaveData.File> MembersAt(VersionAttribute version)
    {
        LoadFileList(version);
        return Files;
    }

    private protected override void OnSaveSucceeded() => Logger.Info($"Save successful!! - Stack Trace: [{CallStack()}]");

    private protected override void OnSaveFailed(string reason) => Logger.Error($"Save failed! {reason}! - Stack Trace: [{CallStack()}]");
}
