/*
 * Checks that GraphSerializer reads and writes object graphs with shared and circular references,
 * and that a failed read names its place. Types are named in the text by "$type", and AllowTypes
 * sets which of them may be used. Toy and its subclasses are the items, and Box holds them along
 * with one field for each kind of value.
 */
namespace Tests;

public class GraphSerializerTests
{
    private readonly GraphSerializer m_Serializer = new();

    /// <summary>
    /// Kite is left out on purpose, so that it is refused both in reading and in writing.
    /// </summary>
    public GraphSerializerTests() => m_Serializer.AllowTypes(typeof(Ball), typeof(Box));

    /// <summary>
    /// The text must come back character for character. Only what is referred to more than once
    /// carries an "$id"; the array shared by Toys and Spare is wrapped in "$content" to have room
    /// for one.
    /// </summary>
    [Theory]
    [InlineData("""{"$version":"Box.v1","Count":5,"m_Weight":0.65,"Share":"Read, Delete","When":"2026-12-26T10:00:00.0000000Z","Span":"0.01:30:00","Toys":null,"Spare":null}""")]
    [InlineData("""{"$id":"1","$version":"Box.v1","Count":5,"m_Weight":7.0,"Share":"None","When":"0001-01-01T00:00:00.0000000","Span":"14.00:00:00","Toys":{"$id":"2","$content":[{"$id":"0","$type":"Ball","Owner":null,"Size":2},{"$ref":"0"},{"$type":"Ball","Owner":{"$ref":"1"},"Size":0}]},"Spare":{"$ref":"2"}}""")]
    public void WritesWhatItRead(string text)
    {
        Assert.Equal(JsonResult.Success, m_Serializer.TryRead<Box>(text, out var box));
        Assert.Equal(JsonResult.Success, m_Serializer.TryWrite(box, out var written));
        Assert.Equal(text, written);
    }

    [Fact]
    public void IgnoresUnknownKeysAndKeepsConstructorValues()
    {
        m_Serializer.TryRead<Box>("""{"Colour": 1, "m_Weight": 7, "Share": 5, "Cached": 3, "When": "2026-01-01T02:00:00+02:00"}""", out var box);

        // Count is absent and keeps its initial 5. The number 5 for Share is Read (1) plus Delete
        // (4), and Cached is marked as not serialized, so its 3 is ignored.
        Assert.Equal((5, 7f, FileShare.Read | FileShare.Delete, 0), (box!.Count, box.Weight, box.Share, box.Cached));
        // Two o'clock at an offset of two hours is midnight in UTC.
        Assert.Equal(new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc), box.When);
    }

    /// <summary>
    /// 4294967297 is 2 to the power of 32 plus 1 and would wrap to 1 if it were cut to an int. Box
    /// is an allowed type but no Toy, so it fails as an item both by "$type" and by "$ref".
    /// </summary>
    [Theory]
    [InlineData("""{"Count": 7.0}""", JsonOutcome.Error, "Count")]
    [InlineData("""{"Count": 4294967297}""", JsonOutcome.Error, "Count")]
    [InlineData("""{"Share": "Lend"}""", JsonOutcome.Error, "Share")]
    [InlineData("""{"When": "tomorrow"}""", JsonOutcome.Error, "When")]
    [InlineData("""{"Toys": [{}]}""", JsonOutcome.Error, "Toys[0]")]
    [InlineData("""{"Toys": [{"$type": "Kite"}]}""", JsonOutcome.Error, "Toys[0]")]
    [InlineData("""{"Toys": [{"$type": "Box"}]}""", JsonOutcome.Error, "Toys[0]")]
    [InlineData("""{"$id": "0", "Toys": [{"$ref": "0"}]}""", JsonOutcome.Error, "Toys[0]")]
    [InlineData("""{"Toys": [null, {"$type": "Ball", "Size": "2"}]}""", JsonOutcome.Error, "Toys[1].Size")]
    [InlineData("""{"$version": "Box.v2"}""", JsonOutcome.Warning, "")]
    [InlineData("""{"Cuont": 1}""", JsonOutcome.Warning, "")]
    [InlineData("{", JsonOutcome.Error, "")]
    public void AFailedReadSaysWhereAndYieldsNothing(string text, JsonOutcome outcome, string path)
    {
        m_Serializer.WarnOfUnknownKeys = true;
        var result = m_Serializer.TryRead<Box>(text, out var box);

        Assert.Equal((outcome, path), (result.Outcome, result.Path));
        // Holds for warnings too: an unknown key or another version also leaves the caller with
        // null.
        Assert.Null(box);
    }

    [Fact]
    public void RefusesToWriteWhatItCouldNotReadBack() =>
        Assert.False(m_Serializer.TryWrite(new Box { Toys = [new Kite()] }, out _).Succeeded);

    private abstract class Toy
    {
        public Box? Owner;
    }

    private sealed class Ball : Toy
    {
        public int Size;
    }

    private sealed class Kite : Toy;

    [JsonVersion("Box.v1")]
    private sealed class Box
    {
        /// <summary>
        /// Goes by "Count" in the text because of its key, while m_Weight is written under its own
        /// name.
        /// </summary>
        [JsonKey("Count")] private int m_Count = 5;
        private float m_Weight;
        public FileShare Share;
        public DateTime When;
        public TimeSpan Span;
        public Toy[]? Toys;
        public Toy[]? Spare;
        [NonSerialized] public int Cached;

        public int Count => m_Count;

        public float Weight => m_Weight;
    }
}
