/*
 * Stands in wherever Log.Create is called, whatever the tag.
 */
namespace Zimbler.Foundation;

/// <summary>The logger that drops everything.</summary>
public sealed class DummyLog : Log
{
    public override bool Active
    {
        // Being false, it makes the formatting overloads in Log skip string.Format.
        get => false;
        set { }
    }

    public override void Write(string message) { }

    public override void WriteWarning(string message) { }

    public override void WriteAssert(string message) { }

    public override void WriteError(string message) { }
}
