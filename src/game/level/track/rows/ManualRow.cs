namespace Zimbler.Level;

/// <summary>The everyday row, laid out by hand in a level.</summary>
public sealed class ManualRow : DecoratedRow
{
    protected override bool CanAutoCull => true;
}
