/*
 * Checks helpers that turn values into text and back: JSON, version numbers, colours, words,
 * localised texts, hashes and log lines. The tests do not build on each other; each calls a helper
 * and compares its result with one written out by hand. Where bad input is answered with a logged
 * error, ExpectError names that error after the call that caused it.
 */
namespace Tests;

public sealed class TextTests : WorldTest
{
    /// <summary>
    /// The second case holds an escaped quote, a comma and a brace inside a text, then an escaped
    /// backslash before the closing quote. A formatter that lost track of where the text ends would
    /// break the line there.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":[1,2],"c":[]}""", "{\n\t\"a\":1,\n\t\"b\":[\n\t\t1,\n\t\t2\n\t],\n\t\"c\":[]\n}")]
    [InlineData("""{"a":"\",{it's\\","b":1}""", "{\n\t\"a\":\"\\\",{it's\\\\\",\n\t\"b\":1\n}")]
    [InlineData("[1]", "[\n\t1\n]")]
    [InlineData(null, "")]
    public void Formatting_indents_and_leaves_texts_alone(string? json, string expected) =>
        Assert.Equal(expected, JSONPresentationFormatter.Format(json));

    [Fact]
    public void The_builder_separates_and_escapes()
    {
        var json = new JSONBuilder();
        json.BeginObject();
        json.AppendValue("a", "say \"{\"\n");
        json.BeginNamedObject("o");
        json.AppendValue("b", true);
        json.EndObject();
        json.BeginArray("list");
        // A whole float keeps its ".0" as a plain value (2.0), but not as part of a vector, where
        // 1f becomes 1.
        foreach (float value in new[] { 2f, 1e20f })
        {
            json.BeginArrayElement();
            json.BeginObject();
            json.AppendValue("f", value);
            json.EndObject();
            json.EndArrayElement();
        }

        json.EndArray();
        json.AppendValue("v", new Vector3(1f, 2.5f, 3f));
        json.EndObject();

        Assert.Equal("""{"a":"say \"{\"\n","o":{"b":true},"list":[{"f":2.0},{"f":1e+20}],"v":[1,2.5,3]}""", json.ToString());
    }

    [Fact]
    public void Parsed_values_become_typed()
    {
        // What cannot be read as a number becomes 0, so the result keeps the length of the input.
        // For texts there is no such way out, and a number among them throws.
        Assert.Equal([1, 0, 0], ArrayUtils.ConvertArray<int>([1L, "two", null]));
        Assert.Equal([1.0, 2.5], ArrayUtils.ConvertArray<double>([1L, 2.5]));
        Assert.Throws<InvalidCastException>(() => ArrayUtils.ConvertArray<string>([1L]));

        // -2.7 is cut towards zero to -2, not rounded down to -3. A key whose value is null counts
        // as missing.
        var map = ObjectToDictionaryHelper.ToDictionary(new { Size = -2.7, Name = (string?)null });
        Assert.True(JSONDictHelper.TryGet(map, "Size", out int size, required: true));
        Assert.False(JSONDictHelper.TryGet(map, "Name", out string? _, required: true));
        Assert.Equal(-2, size);
        ExpectError("Expected dictionary to have key: Name");
    }

    [Fact]
    public void Versions_compare_by_number_and_invalid_ones_by_the_fallback()
    {
        Assert.True(VersionNumber.RunVersioNumberTests());
        // Components compare as numbers, so 10 beats 9 although "1.10" sorts before "1.9" as text.
        // A missing component ranks below a zero.
        Assert.True(new VersionNumber("1.10") > "1.9" && new VersionNumber("1.0") < "1.0.0");

        VersionNumber broken = "1.x";
        ExpectError("Unable to parse component x of version number string 1.x");
        // Until the mode is changed, an invalid version equals whatever it is compared with.
        Assert.True(broken == new VersionNumber("2.0") && !(broken < "2.0"));
        // The mode is static and consulted at each comparison, so it also changes the answer for a
        // version made earlier.
        VersionNumber.InvalidResponseMode = VersionNumber.FallbackResult.GreaterThan;
        Assert.True(broken > "2.0");
    }

    [Fact]
    public void Colours_go_to_and_from_text()
    {
        Assert.Equal(new Colour32(224, 128, 0, 128), (Colour32)Color_Extensions.FromHex("e0800080"));
        // A '#' makes the text invalid here, while RGBAHexToColor below accepts even two.
        Assert.Equal(Colour.Black, Color_Extensions.FromHex("#E08000"));
        ExpectError("Invalid hex string #E08000");
        // Channels are clamped and then rounded: 0.25 * 255 = 63.75 gives 0x40, 15.53 gives 0x10,
        // 2 gives FF and -1 gives 00.
        Assert.Equal(["804000", "FF0010"], [new Colour(0.5f, 0.25f, 0f).RGBToHex(), new Colour(2f, -1f, 15.53f / 255f).RGBToHex()]);

        Assert.Equal(new Colour32(0, 192, 0, 128), (Colour32)QzUtils.RGBAHexToColor("##00C00080"));
        Assert.Equal(new Colour32(0, 192, 0, 128), (Colour32)QzUtils.ARGBHexToColor("8000C000"));
        // With three digits, each digit is the channel value itself: a is 10, not 0xaa.
        Assert.Equal(new Colour32(10, 11, 12), (Colour32)QzUtils.ARGBHexToColor("abc"));
        Assert.Throws<ArgumentException>(() => QzUtils.RGBAHexToColor("12345"));
    }

    [Fact]
    public void Words_are_split_and_capitalised()
    {
        Assert.Equal("Max Speed 2", QzUtils.CamelCaseSplitToString("MaxSpeed2"));
        Assert.Equal("Hello world. Bye.", QzUtils.CapitalizeText("  hello WORLD. bye. "));
        // Outer spaces go, but the double space between the words stays.
        Assert.Equal("Ann  Lee A", QzUtils.CapitalizeNames(" ann  lee a"));
    }

    [Fact]
    public void An_unknown_text_key_in_data_reads_as_a_missing_text()
    {
        // Loading must succeed in spite of the unknown key. The damage shows up later as a marked
        // text, and once in the log.
        AddFile("sign.object", """{ "components": { "Signpost": { "Words": { "m_LocalisationEnum": "Gone" } } } }""");
        LocalisationEnum key = Content.Load<Signpost>("sign")!.Words.LocalisationEnum;

        Assert.StartsWith("MISSING TEXT - ", LocalisationManager.Instance.GetLocalisation(key));
        Assert.Single(Logged, entry => entry.Message.Contains("no text key 'Gone'"));
    }

    [Fact]
    public void Files_are_hashed_and_blurred()
    {
        DataFolder.Replace("a.txt", "abc");
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", QzUtils.GenerateChecksum("a.txt"));
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", QzUtils.HashString("abc"));

        // Only the low byte of the key counts: 0x120 acts as 0x20, which turns 'a' (0x61) into 'A'
        // (0x41). The file is changed in place.
        QzUtils.XORFile("a.txt", 0x120);
        Assert.Equal(("ABC", ""), (QzUtils.ReadTextFile("a.txt"), QzUtils.ReadTextFile("missing.txt")));
    }

    [Fact]
    public void Only_a_debug_log_writes()
    {
        Log silent = Log.Create("Boosts");
        silent.Active = true;
        // The format is malformed on purpose: a silent log must not even try to format it, or this
        // would throw.
        silent.WriteError("broken {format", "x");
        new DebugLog("Boosts").WriteWarning("{0}!", "x");
        new DebugLog("Boosts") { Active = false }.Write("y");

        Assert.Equal(new LogEntry(LogLevel.Warning, "<color=yellow>[Boosts]</color> - x!", null), Assert.Single(Logged));
    }

    /// <summary>
    /// The JSON above finds this component and its field by name, so renaming either breaks that
    /// test.
    /// </summary>
    public sealed class Signpost : Component
    {
        public InspectorLocalisation Words;
    }
}
