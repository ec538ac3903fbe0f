namespace Zimbler.Level;

/// <summary>One row of a course. In a fork, each way has a row of its own with the same index.</summary>
internal sealed class CourseRow(int index, Token token) : Thing($"Rows {index:00}", token)
{
    public int Index { get; } = index;

    public override CourseRow Row => this;

    public List<Thing> Platforms { get; } = [];

    /// <summary>The author vouches that the hero gets on from here without a platform.</summary>
    public bool IsGap { get; set; }
}
