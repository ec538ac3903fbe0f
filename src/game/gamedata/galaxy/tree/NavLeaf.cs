namespace Zimbler.Data;

/// <summary>An item below a parent. Its position is known once the galaxy has been initialised.</summary>
public abstract class NavLeaf<TYPE, PARENT>
    where TYPE : NavLeaf<TYPE, PARENT>
    where PARENT : NavCollection<TYPE>
{
    public PARENT Parent { get; private set; } = null!;

    public int Index => Parent?.GetIndex((TYPE)this) ?? -1;

    public virtual bool IsFirst => Index == 0;

    public virtual bool IsLast => Index + 1 == Parent?.Length;

    public virtual TYPE? Next => Parent?.Find(Index + 1);

    public virtual TYPE? Prev => Parent?.Find(Index - 1);

    public void SetParent(PARENT parent) => Parent = parent;
}
