namespace Engine;

/// <summary>A field in a file, for telling an author where to look.</summary>
public readonly record struct JsonPlace(string File, string Field)
{
    public JsonPlace Member(string key) => this with { Field = Field.Length == 0 ? key : $"{Field}.{key}" };

    public JsonPlace Item(int index) => this with { Field = $"{Field}[{index}]" };

    public override string ToString() => Field.Length == 0 ? File : $"{File}, {Field}";
}
