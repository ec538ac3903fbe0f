namespace Zimbler.Data;

/// <summary>A record inside <see cref="GameProgress"/>. Changing it makes that file dirty.</summary>
public abstract class ProgressRecord
{
    /// <summary>Puts the record back to what a new player has.</summary>
    public virtual void Reset()
    {
        SavedLayout.Reset(this);
        GameProgress.MarkDirty();
    }

    protected static void Set<T>(ref T field, T value)
    {
        field = value;
        GameProgress.MarkDirty();
    }
}
