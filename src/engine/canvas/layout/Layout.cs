namespace Engine;

/// <summary>
/// Places the active children of its element, except those that float or have no <see cref="RectTransform"/>. It does so
/// whenever a rectangle is asked for, so nothing has to be told of a change.
/// </summary>
public abstract class Layout : Component, IHasNaturalSize
{
    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Padding;

    /// <summary>The room between two children.</summary>
    public float Gap;

    /// <summary>Where the children stand when they leave room.</summary>
    public TextAlignment Alignment = TextAlignment.Centre;

    private Vector2 PaddingSize => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    float IHasNaturalSize.NaturalWidth()
    {
        using Scratch<RectTransform> scratch = BorrowChildren(out List<RectTransform> children);
        return PaddingSize.X + (children.Count > 0 ? WidthOf(children) : 0f);
    }

    float IHasNaturalSize.NaturalHeight(float width)
    {
        using Scratch<RectTransform> scratch = BorrowChildren(out List<RectTransform> children);
        return PaddingSize.Y + (children.Count > 0 ? HeightOf(children, width - PaddingSize.X) : 0f);
    }

    internal void Arrange(Rect area)
    {
        using Scratch<RectTransform> scratch = BorrowChildren(out List<RectTransform> children);
        Vector2 size = Vector2.Max(area.Size - PaddingSize, Vector2.Zero);
        Place(children, new Rect(area.X + Padding.X, area.Y + Padding.Y, size.X, size.Y));
    }

    private protected Scratch<RectTransform> BorrowChildren(out List<RectTransform> children)
    {
        var scratch = Scratch<RectTransform>.Borrow(out children);
        foreach (Transform child in Transform.Children)
        {
            if (child.SceneObject.ActiveSelf && child.GetComponent<RectTransform>() is { Floats: false } rect)
            {
                children.Add(rect);
            }
        }

        return scratch;
    }

    /// <summary>The rectangle of a size that lies so far to the right of a room's top left corner, and so far below it.</summary>
    private protected static Rect At(Rect room, Vector2 fromTopLeft, Vector2 size) =>
        new(room.X + fromTopLeft.X, room.Max.Y - fromTopLeft.Y - size.Y, size.X, size.Y);

    private protected abstract float WidthOf(List<RectTransform> children);

    private protected abstract float HeightOf(List<RectTransform> children, float width);

    /// <summary>Gives each child its <see cref="RectTransform.Slot"/>.</summary>
    private protected abstract void Place(List<RectTransform> children, Rect room);
}
