namespace Zimbler.Economy;

/// <summary>The colours of one look. Every piece below it that is named like a dye is tinted with it, so a new look needs no new shapes.</summary>
public sealed class OutfitDyes : Component
{
    [Authored] private Colour Skin = Colour.White;
    [Authored] private Colour Belly = Colour.White;
    [Authored] private Colour Boots = Colour.White;
    [Authored] private Colour Main = Colour.White;
    [Authored] private Colour Second = Colour.White;
    [Authored] private Colour Trim = Colour.White;

    protected override void OnPrepare()
    {
        List<Renderer> pieces = [];
        GetComponentsInChildren(pieces, includeInactive: true);
        foreach (Renderer piece in pieces)
        {
            piece.Tint = piece.SceneObject.Name switch
            {
                nameof(Skin) => Skin,
                nameof(Belly) => Belly,
                nameof(Boots) => Boots,
                nameof(Main) => Main,
                nameof(Second) => Second,
                nameof(Trim) => Trim,
                _ => piece.Tint,
            };
        }
    }
}
