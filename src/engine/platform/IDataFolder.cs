namespace Engine;

/// <summary>
/// The door to the player's files. Paths are relative, with forward slashes (see <see cref="DataPath"/>).
/// Trouble is thrown; game code goes through <see cref="DataFolder"/>, which logs it instead.
/// </summary>
public interface IDataFolder
{
    /// <summary>Where the folder lies, for people to read.</summary>
    string Location { get; }

    bool Exists(string path);

    /// <summary>The paths of the files directly in a folder ("" is the top), sorted.</summary>
    IReadOnlyList<string> List(string folder);

    /// <summary>The whole file, or null when there is none.</summary>
    byte[]? Read(string path);

    /// <summary>
    /// Gives the file new content so that a crash leaves either the old or the new one.
    /// With <paramref name="backupPath"/> the old content stays under that path.
    /// </summary>
    void Replace(string path, ReadOnlySpan<byte> content, string? backupPath = null);

    void Append(string path, ReadOnlySpan<byte> content);

    /// <summary>Renames a file, over any file of the new name.</summary>
    void Move(string from, string to);

    void Delete(string path);
}
