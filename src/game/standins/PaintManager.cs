namespace Zimbler.StandIns;

/// <summary>Stands in for the pool of paint splats: it has none.</summary>
public sealed class PaintManager : SceneSingleton<PaintManager>
{
    public AssetToken? PaintSplat(Colour colour) => null;
}
