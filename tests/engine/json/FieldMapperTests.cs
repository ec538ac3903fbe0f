/*
 * Checks that FieldMapper fills gaps in JSON with defaults, writes public fields, and reports
 * unfit text instead of throwing.
 */
namespace Tests;

public class FieldMapperTests
{
    [Fact]
    public void WhatIsAbsentIsADefaultAndNeverNull()
    {
        // The null row becomes a new Row with its initial speed of 20. "m_Hidden" is private, so
        // the 9 is passed over and 1 stays; "Other" matches no field and does no harm.
        var read = FieldMapper.FromJson<Outer>("""{"Rows": [{"Speed": 3}, null], "m_Hidden": 9, "Other": 1}""");

        Assert.Equal("", read.Part!.Name);
        Assert.Empty(read.Tags!);
        Assert.Equal([3f, 20f], read.Rows!.Select(row => row.Speed));
        Assert.Equal(1, read.Hidden);
    }

    [Fact]
    public void WritesPublicFieldsCompactOrIndented()
    {
        var row = new Row { Name = "a\"b", Speed = 0.65f };

        Assert.Equal("""{"Name":"a\"b","Speed":0.65}""", FieldMapper.ToJson(row));
        Assert.Equal("{\n    \"Name\": \"a\\\"b\",\n    \"Speed\": 0.65\n}", FieldMapper.ToJson(row, indented: true));
    }

    /// <summary>
    /// No text, a bare null, a list for an object and a number for a list all have to fail with a
    /// message.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{\"Rows\": 3}")]
    public void ReportsTextThatDoesNotFit(string? text)
    {
        Assert.False(FieldMapper.TryFromJson<Outer>(text, out _, out var error));
        Assert.NotEmpty(error);
    }

    private sealed class Row
    {
        public string? Name;
        public float Speed = 20;
    }

    private sealed class Outer
    {
        public Row? Part;
        public string[]? Tags;
        public List<Row>? Rows;
        public Outer? Next;
        private int m_Hidden = 1;

        public int Hidden => m_Hidden;
    }
}
