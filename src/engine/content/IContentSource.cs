namespace Engine;

/// <summary>The door to the content files. Paths have forward slashes and an extension.</summary>
public interface IContentSource
{
    IEnumerable<string> List();

    /// <summary>Another number than before when a file may have come, gone or changed since.</summary>
    long Version { get; }

    /// <summary>None when there is no such file.</summary>
    string? Read(string file);

    /// <summary>A number that changes when the file does.</summary>
    long Stamp(string file);
}
