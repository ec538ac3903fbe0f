namespace Engine;

/// <summary>Keeps a second program out of a data folder on disk. The system lets go of it however the process ends.</summary>
public sealed class DataFolderLock : IDisposable
{
    private readonly FileStream? m_File;

    private DataFolderLock(FileStream? file) => m_File = file;

    // What an open fails with while someone holds the file: a sharing violation, or EWOULDBLOCK.
    private static int HeldElsewhere => OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    /// <summary>Null while another program holds the folder. One that cannot be written to stops nobody.</summary>
    public static DataFolderLock? TryTake(string location)
    {
        try
        {
            Directory.CreateDirectory(location);
            FileStream? file = null;
            BusyFile.WhenFree(() => file = new FileStream(Path.Join(location, "running.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
            return new DataFolderLock(file);
        }
        catch (Exception exception) when (DataFolder.IsDiskTrouble(exception))
        {
            return exception.HResult == HeldElsewhere ? null : new DataFolderLock(null);
        }
    }

    public void Dispose() => m_File?.Dispose();
}
