namespace Zimbler.Data;

/// <summary>A record inside <see cref="GameProgress"/>. Changing it makes that file dirty.</summary>
public abstract class ProgressRecord
{
    protected static void Set<T>(ref T field, T value)
    {
        field = value;
        GameProgress.MarkDirty();
    }
}
