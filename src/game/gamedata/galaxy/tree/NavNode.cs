namespace Zimbler.Data;

/// <summary>A node with both a parent and children. Its position is known once the galaxy has been initialised.</summary>
public abstract class NavNode<TYPE, PARENT, CHILD> : NavCollection<CHILD>
    where TYPE : NavNode<TYPE, PARENT, CHILD>
    where PARENT : NavCollection<TYPE>
    where CHILD : class
{
    public PARENT Parent { get; private set; } = null!;

    public int Index => Parent?.GetIndex((TYPE)this) ?? -1;

    public bool IsFirst => Index == 0;

    public bool IsLast => Index + 1 == Parent?.Length;

    public TYPE? Next => Parent?.Find(Index + 1);

    public TYPE? Prev => Parent?.Find(Index - 1);

    public void SetParent(PARENT parent) => Parent = parent;
}
