namespace Zimbler.Foundation;

/// <summary>A tagged logger for chatter that the shipped game keeps to itself. What must be seen goes to <see cref="Logger"/>.</summary>
public abstract class Log
{
    public abstract bool Active { get; set; }

    /// <summary>The logger for a tag: a silent one.</summary>
    public static Log Create(string tag) => new DummyLog();

    public abstract void Write(string message);

    public abstract void WriteWarning(string message);

    public abstract void WriteAssert(string message);

    public abstract void WriteError(string message);

    public virtual void Write(string format, params string?[] arguments) => Write(Format(format, arguments));

    public virtual void WriteWarning(string format, params string?[] arguments) => WriteWarning(Format(format, arguments));

    public virtual void WriteAssert(string format, params string?[] arguments) => WriteAssert(Format(format, arguments));

    public virtual void WriteError(string format, params string?[] arguments) => WriteError(Format(format, arguments));

    private string Format(string format, object?[] arguments) => Active ? string.Format(format, arguments) : format;
}
