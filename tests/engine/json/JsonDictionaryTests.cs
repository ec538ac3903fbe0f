using System.Text.Json;

namespace Tests;

public class JsonDictionaryTests
{
    [Fact]
    public void KeepsFileOrderAndTellsWholeNumbersFromFractions()
    {
        var map = JsonDictionary.ParseObject("""{"z": 9007199254740993, /* why */ "a": 7.0, "m": [true, null, "é\n", 1e2],}""")!;

        Assert.Equal(["z", "a", "m"], map.Keys);
        Assert.Equal(9007199254740993L, map["z"]);
        Assert.Equal(7.0, map["a"]);
        Assert.Equal("""{"z":9007199254740993,"a":7.0,"m":[true,null,"é\n",100.0]}""", JsonDictionary.Write(map));
    }

    [Theory]
    [InlineData("?", "line 1, column 1: ")]
    [InlineData("{\r\n  // note\r\n  \"ação\" 1\r\n}", "line 3, column 10: ")]
    public void AnErrorIsPlacedAsAnEditorCounts(string text, string place)
    {
        string message = Assert.ThrowsAny<JsonException>(() => JsonDictionary.Parse(text)).Message;

        Assert.StartsWith(place, message);
        Assert.DoesNotContain("LineNumber", message);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":")]
    [InlineData("{} {}")]
    [InlineData("{\"a\":\"\\ud800\"}")]
    public void RefusesWhatIsNotJson(string text)
    {
        Assert.ThrowsAny<JsonException>(() => JsonDictionary.Parse(text));
        Assert.Null(JsonDictionary.ParseObject(text));
    }
}
