namespace Engine;

/// <summary>Data from a file of its own, read once and shared by all who name its path.</summary>
public abstract class Asset : EngineObject
{
    /// <summary>Below the content folder, without the extension; empty for one that was made in code or inline.</summary>
    public string Path { get; internal set; } = "";

    /// <summary>Grows whenever the asset changes, so that whatever was derived from it can be made anew.</summary>
    public int Revision { get; protected set; }

    /// <summary>Makes a copy equal <c>null</c>. An asset from a file is shared, and stays.</summary>
    public void Destroy()
    {
        if (Path.Length > 0)
        {
            Logger.Error($"[Asset] The shared asset '{Path}' cannot be destroyed.");
            return;
        }

        IsDestroyed = true;
    }

    internal void Loaded()
    {
        Revision++;
        OnLoaded();
        World.Doors.Workshop?.Take(this);
    }

    /// <summary>The fields are filled: after reading, after copying, and again when the file has changed.</summary>
    protected virtual void OnLoaded()
    {
    }
}
