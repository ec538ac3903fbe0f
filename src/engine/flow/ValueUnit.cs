namespace Engine;

/// <summary>A unit with one value, which is worked out anew whenever it is read.</summary>
public abstract class ValueUnit<T> : Unit
{
    protected ValueUnit(string key = "Value") => Output = new ValueOutput<T>(key, Read);

    public ValueOutput<T> Output { get; }

    protected abstract T Read();
}
