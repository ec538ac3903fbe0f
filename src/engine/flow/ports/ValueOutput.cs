namespace Engine;

public abstract class ValueOutput(string key) : Port(key)
{
    public abstract Type Type { get; }

    /// <summary>The value for a reader of another type.</summary>
    internal abstract object? Boxed { get; }
}

public sealed class ValueOutput<T>(string key, Func<T> read) : ValueOutput(key)
{
    private object? m_Box;

    public override Type Type => typeof(T);

    public T Value => read();

    // A graph that waits for a value reads it in every frame: the box is kept for as long as it holds the same.
    internal override object? Boxed
    {
        get
        {
            T value = read();
            return typeof(T).IsValueType && m_Box is T kept && EqualityComparer<T>.Default.Equals(kept, value) ? m_Box : m_Box = value;
        }
    }
}
