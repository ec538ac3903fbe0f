/*
 * Runs file operations on the current world's data folder and turns disk trouble into a log line
 * plus false, null or an empty list. Except for Location, the public operations end up in Ask,
 * some through Change or ReadBytes, and Ask alone catches. The door is looked up on each call, so
 * no state is kept here between worlds.
 */
using System.Text;

namespace Engine;

/// <summary>The player's files. Trouble with the disk or with a path is logged and answered with false or nothing.</summary>
public static class DataFolder
{
    public static string Location => Door.Location;

    private static IDataFolder Door => World.Doors.DataFolder;

    /// <summary>
    /// False can also mean that the path was refused or the disk failed; only the log tells these
    /// apart.
    /// </summary>
    public static bool Exists(string path) => Ask(Door, "look for", path, door => door.Exists(path));

    /// <inheritdoc cref="IDataFolder.List"/>
    public static IReadOnlyList<string> List(string folder = "") => Ask(Door, "list", folder, door => door.List(folder)) ?? [];

    /// <inheritdoc cref="IDataFolder.Read"/>
    public static byte[]? ReadBytes(string path) => Ask(Door, "read", path, door => door.Read(path));

    /// <summary>
    /// Null stands for a missing file and for a failed read alike. Bytes that are not valid UTF-8
    /// become replacement characters instead of an error.
    /// </summary>
    public static string? ReadText(string path) => ReadBytes(path) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <inheritdoc cref="IDataFolder.Replace"/>
    public static bool Replace(string path, byte[] content, string? backupPath = null) =>
        Change(Door, "write", path, door => door.Replace(path, content, backupPath));

    public static bool Replace(string path, string text) => Replace(path, Encoding.UTF8.GetBytes(text));

    public static bool Append(string path, string text) =>
        Change(Door, "append to", path, door => door.Append(path, Encoding.UTF8.GetBytes(text)));

    /// <inheritdoc cref="IDataFolder.Move"/>
    public static bool Move(string from, string to) => Change(Door, "move", from, door => door.Move(from, to));

    public static bool Delete(string path) => Change(Door, "delete", path, door => door.Delete(path));

    /// <summary>Whether an exception is the disk's fault and not the program's.</summary>
    internal static bool IsDiskTrouble(Exception exception) => exception is IOException or UnauthorizedAccessException;

    /// <summary>
    /// True is reached only if the change returned without throwing; after disk trouble Ask answers
    /// default, which is false for a bool.
    /// </summary>
    internal static bool Change(IDataFolder folder, string verb, string path, Action<IDataFolder> change) => Ask(folder, verb, path, door =>
    {
        change(door);
        return true;
    });

    internal static T? Ask<T>(IDataFolder folder, string verb, string path, Func<IDataFolder, T> question)
    {
        try
        {
            return question(folder);
        }
        catch (Exception exception) when (IsDiskTrouble(exception))
        {
            // Exceptions other than disk trouble pass through to the caller. DataPath refuses a
            // path with an IOException, so a bad path is logged here too.
            Logger.Error($"[DataFolder] Cannot {verb} \"{path}\": {exception.Message}");
            return default;
        }
    }
}
