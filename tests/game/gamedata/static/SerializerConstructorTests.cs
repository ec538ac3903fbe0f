/*
 * Pins down how the configured serializer turns JSON into typed fields and back: each case is
 * read, then written by the same serializer, and the outcome is compared as text.
 */
namespace Tests;

public class SerializerConstructorTests
{
    /// <summary>
    /// 4294967297 is 2^32 + 1 and only its low 32 bits are kept, so it reads as 1 instead of
    /// failing, while 7.0 is refused for an int even though its value is whole.
    /// </summary>
    [Theory]
    [InlineData("""{"Speed":3,"Count":4294967297,"Name":"x"}""", """{"Speed":3.0,"Count":1,"Name":"x"}""")]
    [InlineData("""{"Speed":0.65,"Count":-1,"Name":null}""", """{"Speed":0.65,"Count":-1,"Name":null}""")]
    [InlineData("""{"Speed":"3"}""", "Expected double in \"3\"")]
    [InlineData("""{"Count":7.0}""", "Expected int in 7.0")]
    [InlineData("""{"Count":true}""", "Expected int in true")]
    [InlineData("""{"Name":5}""", "Expected string in 5")]
    public void ValuesAreReadOnlyFromTheirOwnKind(string text, string expected)
    {
        var serializer = SerializerConstructor.GetSerializer();
        var result = serializer.TryRead(text, out Values values);
        serializer.TryWrite(values, out var written);

        Assert.Equal(expected, result.Succeeded ? written : result.Message);
    }

    [Theory]
    [InlineData("\"Grind, Maximum\"")]
    [InlineData("5")]
    public void PlayerTypesCombine(string types)
    {
        var serializer = SerializerConstructor.GetSerializer();
        serializer.TryRead($$"""{"$type":"StorePlayerType","m_OnlyShowForTheseTypes":{{types}}}""", out DynamicStoreCondition? condition);
        serializer.TryWrite(condition, out var written);
        // Reading the serializer's own output again shows that the combined value 5 survives
        // writing, whether it came in as names or as a number.
        serializer.TryRead(written, out condition);

        Assert.Equal(5, (int)Assert.IsType<StorePlayerType>(condition).OnlyShowForTheseTypes);
    }

    private struct Values
    {
        public float Speed;
        public int Count;
        public string? Name;
    }
}
