/*
 * An input yields a constant, given as fallback or by Hold, or else the output that Connect
 * linked, which wins as soon as it is set. Value asks that output again on each read, so nothing
 * is cached here.
 */
namespace Engine;

public abstract class ValueInput(string key) : Port(key)
{
    public abstract Type Type { get; }

    /// <summary>Whether the graph gives it anything, a constant or another unit's output.</summary>
    public bool IsConnected { get; private protected set; }

    /// <summary>None for a constant, which can be read while the graph is checked.</summary>
    public ValueOutput? Source { get; private set; }

    internal abstract object? Boxed { get; }

    /// <summary>
    /// The null stands for the fallback and becomes default(T), also where T is a value type.
    /// </summary>
    internal static ValueInput Of(Type type) => (ValueInput)Activator.CreateInstance(typeof(ValueInput<>).MakeGenericType(type), "", null)!;

    internal abstract void Hold(object? constant);

    internal void Connect(ValueOutput source)
    {
        // An object output passes unchecked and is converted when read; an int output of 3 reaches
        // a float input as 3f.
        bool fits = source.Type.IsAssignableTo(Type) || source.Type == typeof(object) || (source.Type == typeof(int) && Type == typeof(float));
        ContentException.Unless(fits, $"a {Type.Name} is needed, not a {source.Type.Name}");
        (Source, IsConnected) = (source, true);
    }
}

public sealed class ValueInput<T>(string key, T fallback = default!) : ValueInput(key)
{
    private T m_Constant = fallback;

    public override Type Type => typeof(T);

    public T Value => Source switch
    {
        null => m_Constant,
        ValueOutput<T> same => same.Value,
        _ => Source.Boxed switch
        {
            null => default!,
            T value => value,
            var other => (T)Convert.ChangeType(other, typeof(T)),
        },
    };

    internal override object? Boxed => Value;

    /// <summary>
    /// The cast unboxes exactly: a boxed int held by a float input throws.
    /// </summary>
    internal override void Hold(object? constant) => (m_Constant, IsConnected) = ((T)constant!, true);
}
