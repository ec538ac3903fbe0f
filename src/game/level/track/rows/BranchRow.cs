namespace Zimbler.Level;

/// <summary>A row of a branch that is never culled.</summary>
public sealed class BranchRow : BaseRow;
