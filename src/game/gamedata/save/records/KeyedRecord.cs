namespace Zimbler.Data;

/// <summary>A progress record that is kept under an id.</summary>
public abstract class KeyedRecord : ProgressRecord
{
    public abstract void Reset();
}
