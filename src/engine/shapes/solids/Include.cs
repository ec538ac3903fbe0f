namespace Engine;

/// <summary>Another shape as a part of this one. What that shape leaves unpainted takes the colour given here.</summary>
public sealed class Include : ShapePart
{
    /// <summary>None, as when its file is missing: a loud box stands in for it.</summary>
    public Shape? Shape;

    private protected override List<Corner[]> Make() =>
        Shape != null ? Shape.BuildFaces() : new Box { Colour = Engine.Colour.StandIn, Glow = 1f }.Build();
}
