namespace Vantorix;

/// <summary>A fixed number of slots that, unlike those of the standard tuples, can be written and reached by index.</summary>
public abstract class Tuple(int count)
{
    private readonly object?[] m_Values = new object?[count];

    public object? this[int key] => Get(key);

    public object? Get(int key) => (uint)key < m_Values.Length ? m_Values[key] : null;

    public void Set(int key, object? value)
    {
        if ((uint)key < m_Values.Length)
        {
            m_Values[key] = value;
        }
    }

    protected TSlot Read<TSlot>(int key) => Get(key) is { } value ? (TSlot)value : default!;
}

/// <summary>A tuple of one slot.</summary>
public class Tuple<T> : Tuple
{
    public Tuple(T value) : base(1) => First = value;

    public T First { get => Read<T>(0); set => Set(0, value); }

    public T Value { get => First; set => First = value; }
}

/// <summary>A tuple of two slots.</summary>
public class Tuple<T1, T2> : Tuple
{
    public Tuple(T1 first, T2 second) : base(2) => (First, Second) = (first, second);

    public T1 First { get => Read<T1>(0); set => Set(0, value); }

    public T2 Second { get => Read<T2>(1); set => Set(1, value); }
}

/// <summary>A tuple of three slots.</summary>
public class Tuple<T1, T2, T3> : Tuple
{
    public Tuple(T1 first, T2 second, T3 third) : base(3) => (First, Second, Third) = (first, second, third);

    public T1 First { get => Read<T1>(0); set => Set(0, value); }

    public T2 Second { get => Read<T2>(1); set => Set(1, value); }

    public T3 Third { get => Read<T3>(2); set => Set(2, value); }
}
