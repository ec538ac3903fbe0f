/*
 * Checks how a label's text is measured, wrapped, shrunk and split into letters. The tests build a
 * label of size 40 with AddLabel and mostly call LayOut with a rectangle of their own, so the
 * element's 100 by 100 matters only where Fits is read from the label itself.
 */
namespace Tests;

public sealed class LabelTests : CanvasTest
{
    [Theory]
    [InlineData('0', 1200)]
    [InlineData(' ', 532)]
    public void WidthsComeFromTheFontFile(char character, int units) => Assert.Equal(units / 2048f, Font.Advance(character), 0.003f);

    [Theory]
    [InlineData("000 000", 200, 60, false, 0, true, 1, false)]
    [InlineData("000 000", 100, 100, false, 0, false, 1, false)]
    [InlineData("000 000", 100, 100, true, 0, true, 2, false)]
    [InlineData("000 000", 100, 60, true, 0, false, 2, false)]
    [InlineData("000 000", 100, 60, false, 20, true, 1, true)]
    [InlineData("000 000", 50, 60, false, 20, false, 1, true)]
    [InlineData("000\n000", 0, 0, true, 20, true, 2, false)]
    [InlineData("000 <sprite name=\"star\">", 100, 100, true, 0, true, 2, false)]
    [InlineData("<color=#FF0000FF>000", 100, 60, true, 0, true, 1, false)]
    public void ATextWrapsThenShrinksAndKnowsWhetherItFits(
        string text, float width, float height, bool wrap, float minSize, bool fits, int lines, bool shrunk)
    {
        Label label = AddLabel(text);
        (label.Wrap, label.MinSize) = (wrap, minSize);

        TextLayout layout = label.LayOut(new Rect(0, 0, width, height));

        Assert.Equal((fits, lines, shrunk), (layout.Fits, layout.LineCount, layout.Size < 40));
    }

    [Theory]
    [InlineData("0 0 0 0 0 0", 3, 3)]
    [InlineData("0 0 0 0! 0 0", 4, 2)]
    [InlineData("0 0 0 0 0! 0", 3, 3)]
    [InlineData("0 0! 0 0 0 0", 2, 4)]
    public void LinesAreAboutEquallyLongOrEndWithTheirSentence(string text, int first, int second)
    {
        Label label = AddLabel(text);
        label.Wrap = true;
        // Five zeros fit into this width but six do not, so filling the first line greedily would
        // give 5 and 1. A sentence end wins over equal halves only if the lines stay near enough
        // in length: 4 and 2 passes, 5 and 1 does not.
        float roomForFive = label.LayOut(default).Extent.X * 0.95f;

        Letter[] letters = label.LayOut(new Rect(0, 0, roomForFive, 200)).Letters.ToArray();

        Assert.Equal([first, second], letters.Where(letter => letter.Character == '0').GroupBy(letter => letter.Pen.Y).Select(line => line.Count()));
    }

    [Fact]
    public void ALabelNoticesANewTextAndANewRectangle()
    {
        Label label = AddLabel("0");
        Assert.True(label.Fits);

        // Seven digits of about 23 each need some 164, more than the 100 of the element and less
        // than the 300 set below.
        label.SetNumber(1_000_000);
        Assert.False(label.Fits);

        label.GetComponent<RectTransform>()!.Size.X = 300;
        Assert.True(label.Fits);
    }

    [Fact]
    public void AColourHoldsUntilTheNextAndWhatIsNoTagIsText()
    {
        Label label = AddLabel("a<color=#FF000080>b<3<color=#0000FF>c</color><i>");

        Letter[] letters = label.LayOut(default).Letters.ToArray();

        Assert.Equal("ab<3c<i>", string.Concat(letters.Select(letter => letter.Character)));
        // Colours do not nest: the closing tag leads back to no colour, not to the red that came
        // before the blue.
        Assert.Equal([null, 1, 1, 1, 0, null, null, null], letters.Select(letter => letter.Colour?.R));
    }

    [Fact]
    public void APictureIsAsHighAsTheLineAndAnUnknownOneIsLoggedOnce()
    {
        Label label = AddLabel("<sprite name=\"nothing\"><sprite name=\"star\"><sprite name=\"nothing\">");

        TextLayout layout = label.LayOut(new Rect(0, 0, 48, 48));

        Assert.Equal(1, label.LetterCount);
        // The picture starts at the left edge, so the unknown one before it takes up no room.
        Assert.Equal(0f, layout.Letters[0].PictureArea(layout.Size).Min.Length(), 0.01f);
        Assert.Equal(48f, layout.Letters[0].PictureArea(layout.Size).Height, 0.01f);
        Assert.Equal(1, ExpectError("ui/sprites/nothing"));
    }

    private Label AddLabel(string text)
    {
        Label label = AddElement(0, 0, 100).AddComponent<Label>();
        (label.Text, label.Size) = (text, 40);
        return label;
    }
}
