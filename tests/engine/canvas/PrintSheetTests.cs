/*
 * Puts thousands of prints of random size on sheets, freeing some along the way, and checks each
 * new place against the others still in use on its sheet.
 */
namespace Tests;

public sealed class PrintSheetTests
{
    [Fact]
    public void NoPrintTouchesAnotherHoweverTheyComeAndGo()
    {
        // The fixed seed gives the same run each time, so a failure can be repeated.
        var chance = new Random(7);
        List<PrintSheet> sheets = [];
        List<PrintSheet.Place> places = [];
        for (int i = 0; i < 3000; i++)
        {
            // At 48 frees in 100 rounds the places in use slowly grow in number while gaps keep
            // opening.
            if (places.Count > 0 && chance.Next(100) < 48)
            {
                int gone = chance.Next(places.Count);
                places[gone].Free();
                places.RemoveAt(gone);
                continue;
            }

            // Few sizes above the limit, so that large prints meet sheets that others have left.
            (int, int) size = chance.Next(10) == 0 ? (chance.Next(1, 4) * 300, 600) : (chance.Next(1, 400), chance.Next(1, 200));
            // Select is lazy, so the search stops at the first sheet with room and takes no second
            // place elsewhere.
            if (sheets.Select(sheet => sheet.Take(size)).FirstOrDefault(found => found != null) is not { } place)
            {
                sheets.Add(new PrintSheet(size));
                place = sheets[^1].Take(size)!.Value;
            }

            var picture = new Rect(0f, 0f, place.Sheet.Size.Width, place.Sheet.Size.Height);
            Assert.Equal(size, ((int)place.Pixels.Width, (int)place.Pixels.Height));
            Assert.Equal(place.WithMargin, picture.Intersection(place.WithMargin));
            // Shared edges are allowed: only an overlap with both width and height counts.
            Assert.DoesNotContain(places, other => other.Sheet == place.Sheet && other.WithMargin.Intersection(place.WithMargin) is { Width: > 0f, Height: > 0f });
            places.Add(place);
        }

        places.ForEach(place => place.Free());
        Assert.All(sheets, sheet => Assert.True(sheet.IsEmpty));
        Assert.NotNull(sheets.Find(sheet => sheet.Take((PrintSheet.MostShared, PrintSheet.MostShared)) != null));
    }
}
