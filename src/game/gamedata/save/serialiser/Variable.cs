namespace Zimbler.Data;

/// <summary>A saved value that knows whether it has changed. It adds no bytes of its own.</summary>
public abstract class Variable
{
    public bool IsDirty { get; set; } = true;

    // By value. Declared on Variable<T>, these would make a new cell for every "cell == 0".
    public static bool operator ==(Variable? left, Variable? right) => Equals(left, right);

    public static bool operator !=(Variable? left, Variable? right) => !Equals(left, right);

    public abstract override bool Equals(object? other);

    public abstract override int GetHashCode();

    public abstract object? Get();

    public abstract void Set(object? value);

    public abstract Type GetElementType();
}

/// <summary>Used like a plain <typeparamref name="T"/>: assigning a value makes a new cell, which is dirty, and so is its file.</summary>
public sealed class Variable<T>(T initial) : Variable
    where T : notnull
{
    public T Value { get; private set; } = initial;

    public static implicit operator Variable<T>(T value) => new(value);

    public static implicit operator T(Variable<T> cell) => cell.Value;

    public override bool Equals(object? other) => other is Variable<T> cell && EqualityComparer<T>.Default.Equals(Value, cell.Value);

    public override int GetHashCode() => Value.GetHashCode();

    public override object? Get() => Value;

    public override void Set(object? value)
    {
        Value = value?.GetType() == typeof(T) ? (T)value : throw new ArgumentException("Variable being set to incorrect type");
        IsDirty = true;
    }

    public override Type GetElementType() => typeof(T);

    public override string? ToString() => Value.ToString();
}
