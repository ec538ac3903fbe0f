using System.Text;

namespace Engine;

/// <summary>The player's files. Trouble with the disk or with a path is logged and answered with false or nothing.</summary>
public static class DataFolder
{
    public static string Location => World.Doors.DataFolder.Location;

    public static bool Exists(string path) => Ask("look for", path, door => door.Exists(path));

    /// <inheritdoc cref="IDataFolder.List"/>
    public static IReadOnlyList<string> List(string folder = "") => Ask("list", folder, door => door.List(folder)) ?? [];

    /// <inheritdoc cref="IDataFolder.Read"/>
    public static byte[]? ReadBytes(string path) => Ask("read", path, door => door.Read(path));

    public static string? ReadText(string path) => ReadBytes(path) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <inheritdoc cref="IDataFolder.Replace"/>
    public static bool Replace(string path, byte[] content, string? backupPath = null) =>
        Change("write", path, door => door.Replace(path, content, backupPath));

    public static bool Replace(string path, string text) => Replace(path, Encoding.UTF8.GetBytes(text));

    public static bool Append(string path, string text) =>
        Change("append to", path, door => door.Append(path, Encoding.UTF8.GetBytes(text)));

    /// <inheritdoc cref="IDataFolder.Move"/>
    public static bool Move(string from, string to) => Change("move", from, door => door.Move(from, to));

    public static bool Delete(string path) => Change("delete", path, door => door.Delete(path));

    /// <summary>Whether an exception is the disk's fault and not the program's.</summary>
    internal static bool IsDiskTrouble(Exception exception) => exception is IOException or UnauthorizedAccessException;

    private static bool Change(string verb, string path, Action<IDataFolder> change) => Ask(verb, path, door =>
    {
        change(door);
        return true;
    });

    private static T? Ask<T>(string verb, string path, Func<IDataFolder, T> question)
    {
        try
        {
            return question(World.Doors.DataFolder);
        }
        catch (Exception exception) when (IsDiskTrouble(exception))
        {
            Logger.Error($"[DataFolder] Cannot {verb} \"{path}\": {exception.Message}");
            return default;
        }
    }
}
