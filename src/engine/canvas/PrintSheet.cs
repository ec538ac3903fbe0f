namespace Engine;

/// <summary>
/// A texture with many prints on it: pictures of what a canvas shows, to be copied from there. The software driver needs longer to change
/// over to another texture than to copy a small print, so that all but the large ones share theirs.
/// </summary>
public sealed class PrintSheet
{
    /// <summary>The longest side of a print that shares a sheet, in pixels.</summary>
    public const int MostShared = 480;

    private const int Cell = 16;

    // For a texture of less than two megabytes the driver takes memory that it has had before, which is there at once.
    private const int Columns = 64;
    private const int Rows = 31;

    /// <summary>Stays clear around each print, so that its neighbours don't show where it is copied between whole pixels.</summary>
    private const int Margin = 1;

    // A row in each number, and a cell that is taken in each bit. Empty where there is room for one print only.
    private readonly ulong[] m_Rows;
    private int m_Prints;

    public PrintSheet((int Width, int Height) firstPrint)
    {
        m_Rows = new ulong[IsShared(firstPrint) ? Rows : 0];
        Size = m_Rows.Length > 0 ? (Columns * Cell, Rows * Cell) : WithMargin(firstPrint);
    }

    public (int Width, int Height) Size { get; }

    /// <summary>On the graphics card. The window makes it.</summary>
    public uint Texture { get; set; }

    /// <summary>Whether the picture is now copied pixel by pixel.</summary>
    public bool? IsSharp { get; set; }

    public bool IsEmpty => m_Prints == 0;

    /// <summary>Finds room for a print of that size, or none.</summary>
    public Place? Take((int Width, int Height) print)
    {
        (int width, int height) = WithMargin(print);
        if (m_Rows.Length == 0)
        {
            return IsEmpty && (width, height) == Size ? new Place(this, print, 0, 0..0, 0) : null;
        }

        (int columns, int rows) = ((width + Cell - 1) / Cell, (height + Cell - 1) / Cell);
        for (int row = 0; IsShared(print) && row + rows <= Rows; row++)
        {
            ulong free = ulong.MaxValue;
            foreach (ulong taken in m_Rows.AsSpan(row, rows))
            {
                free &= ~taken;
            }

            // What is left are the cells with enough free ones beside them.
            for (int i = 1; i < columns; i++)
            {
                free &= free >> 1;
            }

            if (free != 0)
            {
                int column = BitOperations.TrailingZeroCount(free);
                return new Place(this, print, column, row..(row + rows), ulong.MaxValue >> (Columns - columns) << column);
            }
        }

        return null;
    }

    private static bool IsShared((int Width, int Height) print) => Math.Max(print.Width, print.Height) <= MostShared;

    private static (int Width, int Height) WithMargin((int Width, int Height) print) => (print.Width + (2 * Margin), print.Height + (2 * Margin));

    /// <summary>Where one print lies, until it is freed.</summary>
    public readonly struct Place
    {
        private readonly Range m_Rows;
        private readonly ulong m_Cells;

        internal Place(PrintSheet sheet, (int Width, int Height) size, int column, Range rows, ulong cells)
        {
            (Sheet, m_Rows, m_Cells) = (sheet, rows, cells);
            Pixels = new Rect((column * Cell) + Margin, (rows.Start.Value * Cell) + Margin, size.Width, size.Height);
            sheet.m_Prints++;
            Flip();
        }

        public PrintSheet Sheet { get; }

        public Rect Pixels { get; }

        public Rect WithMargin => Rect.FromMinMax(Pixels.Min - new Vector2(Margin), Pixels.Max + new Vector2(Margin));

        public void Free()
        {
            Sheet.m_Prints--;
            Flip();
        }

        private void Flip()
        {
            foreach (ref ulong row in Sheet.m_Rows.AsSpan(m_Rows))
            {
                row ^= m_Cells;
            }
        }
    }
}
