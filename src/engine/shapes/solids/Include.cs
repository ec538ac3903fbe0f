namespace Engine;

/// <summary>Another shape as a part of this one. What that shape leaves unpainted takes the colour given here.</summary>
public sealed class Include : ShapePart
{
    public Shape? Shape;

    private protected override List<Corner[]> Make() => Shape == null ? [] : Shape.BuildFaces();
}
