namespace Zimbler.Data;

/// <summary>Keeps a copy in the data folder, and the one before it as a backup.</summary>
public sealed class LocalFile(string extension, params Preprocessor[] preprocessors) : FileProvider(preprocessors)
{
    private const string BackupSuffix = ".backup";

    private readonly Queue<string> m_Offered = [];
    private MemoryStream m_Written = new();

    public override string Extension => extension;

    public override bool IsPrivateToDevice => true;

    /// <summary>The path inside the data folder.</summary>
    public string FilePath(string name) => name + Extension;

    public override bool Save(string name) => DataFolder.Replace(FilePath(name), m_Written.ToArray(), FilePath(name) + BackupSuffix);

    public override void Load(string name)
    {
        m_Offered.Clear();
        foreach (string path in new[] { FilePath(name), FilePath(name) + BackupSuffix }.Where(DataFolder.Exists))
        {
            m_Offered.Enqueue(path);
        }
    }

    public override bool HasCopy(string name) => m_Offered.Count > 0;

    public override Stream GetReadStream(string name) =>
        new MemoryStream((HasCopy(name) ? DataFolder.ReadBytes(m_Offered.Peek()) : null) ?? [], writable: false);

    public override Stream GetWriteStream(string name) => m_Written = new MemoryStream();

    public override void SkipCopy(string name) => m_Offered.Dequeue();

    // Moved, not copied: left in place, a bad copy would push the good backup out at the next save.
    public override bool KeepCopyAt(string name, string path) => DataFolder.Move(m_Offered.Peek(), path);
}
