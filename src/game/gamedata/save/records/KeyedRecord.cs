namespace Zimbler.Data;

/// <summary>A progress record that is kept under an id. Its owner fetches it once and holds on to it.</summary>
public abstract class KeyedRecord : ProgressRecord
{
    public abstract void Reset();
}
