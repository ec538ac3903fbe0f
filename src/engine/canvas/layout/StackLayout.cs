/*
 * Places children one after another along Direction, with Gap between them, and sizes them
 * separately across it. WidthOf and HeightOf answer how much room the content asks for, while
 * Place divides a given room and sets each child's Slot. HeightOf and Place go through Measure,
 * which leaves the axis along the stack to Share. Widths must be measured before heights, because
 * a child's height is asked for at its measured width.
 */
namespace Engine;

/// <summary>
/// A row or a column. Along it, a child without a size is as large as its content, and gives way when there is too little room;
/// across it, such a child is stretched.
/// </summary>
public sealed class StackLayout : Layout
{
    public LayoutDirection Direction;

    private protected override float WidthOf(List<RectTransform> children)
    {
        float width = 0f;
        foreach (RectTransform child in children)
        {
            width = Join(width, child.WantedWidth(), LayoutDirection.Row);
        }

        return width - (Direction == LayoutDirection.Row ? Gap : 0f);
    }

    private protected override float HeightOf(List<RectTransform> children, float width)
    {
        Span<Vector2> sizes = stackalloc Vector2[children.Count];
        Measure(children, sizes, LayoutDirection.Row, width);
        float height = 0f;
        for (int i = 0; i < children.Count; i++)
        {
            height = Join(height, children[i].WantedHeight(sizes[i].X), LayoutDirection.Column);
        }

        return height - (Direction == LayoutDirection.Column ? Gap : 0f);
    }

    private protected override void Place(List<RectTransform> children, Rect room)
    {
        Span<Vector2> sizes = stackalloc Vector2[children.Count];
        Measure(children, sizes, LayoutDirection.Row, room.Width);
        Measure(children, sizes, LayoutDirection.Column, room.Height);

        int along = (int)Direction;
        Vector2 alignment = Alignment.FromTopLeft();
        // One Gap is added in advance because the loop takes one off per child. With a room of
        // 100, a Gap of 10 and two children of 20, 50 stays free, so centred children begin at 25.
        float free = room.Size[along] + Gap;
        foreach (Vector2 size in sizes)
        {
            free -= size[along] + Gap;
        }

        float next = free * alignment[along];
        for (int i = 0; i < children.Count; i++)
        {
            Vector2 corner = (room.Size - sizes[i]) * alignment;
            corner[along] = next;
            children[i].Slot = At(room, corner, sizes[i]);
            next += sizes[i][along] + Gap;
        }
    }

    private static float Wanted(RectTransform child, int axis, float width) => axis == 0 ? child.WantedWidth() : child.WantedHeight(width);

    private static float Least(RectTransform child, int axis) => child.Size[axis] > 0f ? child.Size[axis] : child.MinSize[axis];

    /// <summary>
    /// Along the stack each size brings a Gap, so the callers take the last one off; across it the
    /// largest child decides.
    /// </summary>
    private float Join(float sum, float size, LayoutDirection axis) => axis == Direction ? sum + size + Gap : MathF.Max(sum, size);

    /// <summary>Fills in one axis of the sizes. Heights depend on widths, so those come first.</summary>
    private void Measure(List<RectTransform> children, Span<Vector2> sizes, LayoutDirection direction, float room)
    {
        int axis = (int)direction;
        if (direction == Direction)
        {
            Share(children, sizes, axis, room - (Gap * (children.Count - 1)));
            return;
        }

        for (int i = 0; i < children.Count; i++)
        {
            RectTransform child = children[i];
            // A set size wins even beyond the room, while a child that hugs its content stops at
            // the room.
            sizes[i][axis] = child.Size[axis] > 0f ? child.Size[axis] : child.Hugs ? MathF.Min(room, Wanted(child, axis, sizes[i].X)) : room;
        }
    }

    /// <summary>
    /// Growing children start at their least size and split spare room by Grow. When room is short,
    /// children give up an equal fraction of what they have above their least: without Grow, 80 and
    /// 60 with leasts of 20 and 40 in a room of 100 lack 40 of a possible 80, so both end at 50.
    /// </summary>
    private static void Share(List<RectTransform> children, Span<Vector2> sizes, int axis, float room)
    {
        float yielding = 0f, shares = 0f;
        for (int i = 0; i < children.Count; i++)
        {
            RectTransform child = children[i];
            sizes[i][axis] = child.Grow > 0f ? Least(child, axis) : Wanted(child, axis, sizes[i].X);
            room -= sizes[i][axis];
            yielding += sizes[i][axis] - Least(child, axis);
            shares += child.Grow;
        }

        for (int i = 0; i < children.Count; i++)
        {
            if (room > 0f && shares > 0f)
            {
                sizes[i][axis] += room * children[i].Grow / shares;
            }
            else if (room < 0f && yielding > 0f)
            {
                sizes[i][axis] = Maths.Lerp(sizes[i][axis], Least(children[i], axis), -room / yielding);
            }
        }
    }
}
