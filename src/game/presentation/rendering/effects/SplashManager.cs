namespace Zimbler.Presentation;

/// <summary>Scatters splatters that keep their templates' colours.</summary>
public sealed class SplashManager : SplatterPool<SplashManager>
{
    /// <summary>A free splatter, if there is one. The caller places it, colours it and switches it on.</summary>
    public AssetToken? PaintSplat(Colour colour, float depth) => TakeObject();

    protected override AssetToken? TakeSplatter(Colour colour) => TakeObject();

    /// <summary>Within a second, so many splatters around the manager itself: for clips and controls, which can name only one number.</summary>
    [Callable]
    private void ScatterHere(int count) => SplatterScatter(Transform, Colour.White, count, 0, 1);
}
