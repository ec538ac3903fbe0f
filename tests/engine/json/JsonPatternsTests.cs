using System.Text.Json;

namespace Tests;

public class JsonPatternsTests
{
    private readonly Dictionary<string, string> m_Files = new()
    {
        ["main"] = """
            {
                "$patterns": { "Box": { "name": "box<size>", "size": "<size>", "lid": true } },
                "boxes": [{ "$use": "Box", "size": 1, "lid": false }, { "$include": "more" }, [0]],
            }
            """,
        ["more"] = """
            {
                "$patterns": { "Pair": [{ "$use": "Box", "size": "<a>" }, { "$use": "Box", "size": 9 }] },
                "$items": [{ "name": "plain" }, { "$use": "Pair", "a": 2 }],
            }
            """,
    };

    [Fact]
    public void ExpandsToOrdinaryJsonAndRemembersWhereThingsWereWritten()
    {
        var patterns = new JsonPatterns(m_Files.GetValueOrDefault);

        Assert.Equal(
            """{"boxes":[{"name":"box1","size":1,"lid":false},{"name":"plain"},{"name":"box2","size":2,"lid":true},"""
            + """{"name":"box9","size":9,"lid":true},[0]]}""",
            JsonDictionary.Write(patterns.Expand("main")));
        Assert.Equal(new JsonPlace("main", "boxes[0].size"), patterns.PlaceOf("boxes[0].size"));
        Assert.Equal(new JsonPlace("more", "[0].absent.field"), patterns.PlaceOf("boxes[1].absent.field"));
        Assert.Equal(new JsonPlace("more", "[1][1].name"), patterns.PlaceOf("boxes[3].name"));
    }

    [Theory]
    [InlineData("""[{ "$use": "Crate" }]""", "more, [0]: there is no pattern \"Crate\"")]
    [InlineData("""[{ "$use": "Box" }]""", "more, [0]: the pattern needs \"size\"")]
    [InlineData("""{ "$items": [], "size": 1 }""", "more: nothing asks for \"size\"")]
    [InlineData("""{ "$include": "lost" }""", "more: there is no file \"lost\"")]
    [InlineData("""{ "$include": "more" }""", "more: a file or a pattern contains itself")]
    [InlineData("[", "more: ")]
    public void NamesTheFileAndFieldOfAMistake(string text, string message)
    {
        m_Files["more"] = text;

        Assert.StartsWith(message, Assert.Throws<JsonException>(() => new JsonPatterns(m_Files.GetValueOrDefault).Expand("main")).Message);
    }
}
