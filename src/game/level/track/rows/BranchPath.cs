namespace Zimbler.Level;

/// <summary>One way through a fork; the rows below it belong to it.</summary>
public sealed class BranchPath : RowGroup
{
    /// <summary>The way that a hero coming from another branch is expected to take.</summary>
    public bool m_IsPrimary;

    public override int BranchIndex => SceneObject.Id;
}
