namespace Zimbler.Economy;

/// <summary>Shows the clothing below it in the light of the shop window. Glass keeps its own material.</summary>
public sealed class OutfitBust : Component
{
    [Authored] private Material[] m_Materials = [];

    /// <summary>For clothing that was put on later.</summary>
    public void Relight()
    {
        List<Renderer> pieces = [];
        GetComponentsInChildren(pieces);
        foreach (Renderer piece in pieces.Where(piece => piece.SharedMaterial.Blend == Blending.Opaque))
        {
            piece.Materials = [.. m_Materials];
        }
    }

    protected override void OnPrepare() => Relight();
}
