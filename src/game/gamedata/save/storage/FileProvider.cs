namespace Zimbler.Data;

/// <summary>One place that keeps a copy of a save file. Fetching and uploading may take frames.</summary>
public abstract class FileProvider(params Preprocessor[] preprocessors)
{
    public bool Busy => Completed < Begun;

    public PreprocessorList Preprocessors { get; } = new(preprocessors);

    public virtual string Extension => "";

    /// <summary>The last save did not arrive here, so the next one is due even without a change.</summary>
    public bool IsStale { get; protected set; }

    /// <summary>The last load got no answer from here, so there may be a copy that nobody has seen.</summary>
    public bool WasUnreachable { get; protected set; }

    /// <summary>Saves pass this provider by.</summary>
    public bool IsHeldBack { get; set; }

    /// <summary>Whether only this device writes here, so that a copy it does not know must be a damaged one.</summary>
    public abstract bool IsPrivateToDevice { get; }

    internal int Begun { get; private set; }

    internal int Completed { get; private set; }

    /// <summary>Stores what was written to the write stream. False when that failed at once.</summary>
    public abstract bool Save(string name);

    /// <summary>Sends off at once a save that waits its turn.</summary>
    public virtual void Flush()
    {
    }

    /// <summary>Fetches the copies and starts offering them, best first.</summary>
    public abstract void Load(string name);

    public abstract bool HasCopy(string name);

    /// <summary>The copy on offer.</summary>
    public abstract Stream? GetReadStream(string name);

    public abstract Stream GetWriteStream(string name);

    /// <summary>Leaves the copy on offer where it is and offers the next, if there is one.</summary>
    public abstract void SkipCopy(string name);

    /// <summary>Keeps the copy on offer at a path of the data folder where no save overwrites it.</summary>
    public abstract bool KeepCopyAt(string name, string path);

    public Stream? GetProcessedReadStream(string name) => GetReadStream(name) is { } stream ? Preprocessors.GetStream(stream) : null;

    public Stream GetProcessedWriteStream(string name) => Preprocessors.GetStream(GetWriteStream(name));

    /// <summary>The provider is busy until each of these has had its <see cref="Complete"/>.</summary>
    protected void Begin() => Begun++;

    protected void Complete(int count = 1) => Completed += count;
}
