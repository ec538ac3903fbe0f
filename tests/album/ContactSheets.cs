/*
 * Lays the pictures of one folder out in a grid and saves the pages as PNG files in the same
 * folder. Write groups the pictures by language and then by mark, works out one cell size for the
 * whole language, and has Paste fill each cell. It is an iterator, so a sheet is made only when
 * the caller asks for the next path.
 */
namespace Album;

/// <summary>Puts the pictures of a journey on pages: each mark with its shapes side by side and its name below. Needs no window.</summary>
internal sealed class ContactSheets
{
    private const int PageWidth = 1920;
    private const int PageHeight = 1700;
    private const int Gap = 12;
    private const int CaptionSize = 24;

    // A single shape is a model or the like, and many of them are worth more than large ones.
    private const int PairHeight = 384;
    private const int SingleHeight = 258;

    private static readonly Color s_Paper = new(28, 30, 44);

    /// <summary>
    /// With no list of code points, raylib takes 224 in a row from 32 on, so the font reaches 255
    /// and covers accented Latin letters.
    /// </summary>
    private readonly Raylib_cs.Font m_Font = Raylib.LoadFontFromMemory(".ttf", Engine.Font.File.ToArray(), CaptionSize, null, 224);

    /// <summary>Writes sheet-en.png, sheet-en-2.png, sheet-pt.png and so on, and answers their paths.</summary>
    public IEnumerable<string> Write(string folder)
    {
        // File names start with a three-digit number, so ordinal order is the order of the
        // journey, and the grouping below keeps it.
        var pictures = Directory.GetFiles(folder).Order(StringComparer.Ordinal).Select(Picture.At).ToList();
        foreach (var language in pictures.GroupBy(picture => picture.Variant.Language))
        {
            Picture[][] marks = [.. language.GroupBy(picture => picture.Mark).Select(mark => mark.OrderBy(picture => picture.Variant.Tall).ToArray())];
            // Few marks, or any mark with more than one shape, get the larger height.
            int height = marks.Any(mark => mark.Length > 1) || marks.Length <= 4 ? PairHeight : SingleHeight;
            // The widest mark sets the width of every cell. A height of 384 makes cells of 424, so
            // a page of 1700 holds four rows; 258 makes 298 and five rows.
            var cell = (Width: marks.Max(mark => mark.Sum(picture => picture.WidthAt(height) + Gap)), Height: height + CaptionSize + Gap + 4);
            int columns = Math.Min(marks.Length, PageWidth / cell.Width);
            foreach ((int index, Picture[][] page) in marks.Chunk(columns * (PageHeight / cell.Height)).Index())
            {
                // Adding columns - 1 rounds the rows up: seven marks in three columns need (7 + 2)
                // / 3 = 3 rows.
                Image sheet = Raylib.GenImageColor(columns * cell.Width + Gap, (page.Length + columns - 1) / columns * cell.Height + Gap, s_Paper);
                foreach ((int place, Picture[] mark) in page.Index())
                {
                    Paste(ref sheet, mark, new Vector2(place % columns * cell.Width + Gap, place / columns * cell.Height + Gap), height);
                }

                string path = Path.Join(folder, $"sheet-{language.Key}{(index > 0 ? $"-{index + 1}" : "")}.png");
                yield return Raylib.ExportImage(sheet, path) ? path : throw new IOException($"{path} cannot be written.");
                Raylib.UnloadImage(sheet);
            }
        }
    }

    /// <summary>
    /// The corner is a copy, so moving it along from picture to picture leaves the caller's grid
    /// alone.
    /// </summary>
    private void Paste(ref Image sheet, Picture[] mark, Vector2 corner, int height)
    {
        Raylib.ImageDrawTextEx(ref sheet, m_Font, mark[0].Mark.Replace('-', ' '), corner + new Vector2(0, height + 2), CaptionSize, 0, Color.RayWhite);
        foreach (Picture picture in mark)
        {
            Image image = Raylib.LoadImage(picture.File);
            Raylib.ImageDraw(ref sheet, image, new Rectangle(0, 0, image.Width, image.Height), new Rectangle(corner, picture.WidthAt(height), height), Color.White);
            Raylib.UnloadImage(image);
            corner.X += picture.WidthAt(height) + Gap;
        }
    }

    private sealed record Picture(string File, string Mark, Variant Variant)
    {
        /// <summary>
        /// The name is split at its dots into mark, variant and extension, so a mark must not
        /// contain one. The mark keeps its number: two shapes share a cell only if both number and
        /// words agree.
        /// </summary>
        public static Picture At(string file)
        {
            string[] parts = Path.GetFileName(file).Split('.');
            return new Picture(file, parts[0], Variant.Parse(parts[1]));
        }

        /// <summary>
        /// Multiplying before dividing matters with whole numbers: the quotient of the sizes alone
        /// would lose its fraction.
        /// </summary>
        public int WidthAt(int height) => height * Variant.Size.Width / Variant.Size.Height;
    }
}
