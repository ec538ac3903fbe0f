namespace Engine;

/// <summary>Cells of one size, filled from left to right and from top to bottom. A last row that is not full is aligned by itself.</summary>
public sealed class GridLayout : Layout
{
    public Vector2 Cell = new(100f);

    /// <summary>0 for as many as fit.</summary>
    public int Columns;

    private protected override float WidthOf(List<RectTransform> children) =>
        Length(Columns > 0 ? Math.Min(Columns, children.Count) : children.Count, Cell.X);

    private protected override float HeightOf(List<RectTransform> children, float width) =>
        Length(Maths.CeilToInt(children.Count / (float)ColumnsIn(width)), Cell.Y);

    private protected override void Place(List<RectTransform> children, Rect room)
    {
        int columns = ColumnsIn(room.Width);
        float height = HeightOf(children, room.Width);
        for (int i = 0; i < children.Count; i++)
        {
            (int row, int column) = Math.DivRem(i, columns);
            var taken = new Vector2(Length(Math.Min(columns, children.Count - (row * columns)), Cell.X), height);
            Vector2 first = (room.Size - taken) * Alignment.FromTopLeft();
            children[i].Slot = At(room, first + (new Vector2(column, row) * (Cell + new Vector2(Gap))), Cell);
        }
    }

    private int ColumnsIn(float width) => Columns > 0 ? Columns : Math.Max(1, Maths.FloorToInt((width + Gap + 0.01f) / (Cell.X + Gap)));

    private float Length(int cells, float cell) => (cells * (cell + Gap)) - Gap;
}
