namespace Zimbler.Level;

/// <summary>Where the track forks: it holds one <see cref="BranchPath"/> for each way.</summary>
public sealed class BranchRootRow : RowGroup;
