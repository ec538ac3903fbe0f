namespace Engine;

/// <summary>Keeps paths inside the data folder, by the same rules on every system.</summary>
internal static class DataPath
{
    /// <summary>Answers the path of a file, or throws when it could name anything outside the folder.</summary>
    public static string OfFile(string path)
    {
        // Windows drops trailing dots and blanks, so ".. " would climb like "..".
        bool escapes = path.Any(c => c is '\\' or ':' || char.IsControl(c))
            || path.Split('/').Any(part => part.TrimEnd('.', ' ').Length == 0);
        return escapes ? throw new IOException($"\"{path}\" is not a path inside the data folder.") : path;
    }

    /// <summary>What the paths of a folder's files start with.</summary>
    public static string PrefixOf(string folder) => folder.Length == 0 ? "" : OfFile(folder.TrimEnd('/')) + "/";
}
