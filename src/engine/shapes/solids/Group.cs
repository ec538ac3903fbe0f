namespace Engine;

/// <summary>Solids that are painted, placed and repeated as one.</summary>
public sealed class Group : ShapePart
{
    public ShapePart[] Parts = [];

    private protected override List<Corner[]> Make() => [.. Parts.SelectMany(part => part.Build())];
}
