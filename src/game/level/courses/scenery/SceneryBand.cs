namespace Zimbler.Level;

/// <summary>A strip on both sides of the way, and the palette that fills it.</summary>
internal sealed class SceneryBand
{
    /// <summary>In place of a palette: the band stays empty from here on.</summary>
    public const string None = "none";

    [Authored] public string Palette { get; set; } = None;

    /// <summary>How far out from the outermost platform of a row.</summary>
    [Authored] public FloatRange Across { get; set; }

    /// <summary>How far above the row.</summary>
    [Authored] public FloatRange Height { get; set; }

    /// <summary>Multiplies the scale of each record.</summary>
    [Authored] public FloatRange Scale { get; set; } = new(1, 1);

    /// <summary>Multiplies the palette's density.</summary>
    [Authored] public float Density { get; set; } = 1;

    /// <summary>0 sets the pieces at even steps and on alternate sides, like street lamps; 1 leaves no rhythm.</summary>
    [Authored] public float Disorder { get; set; } = 0.5f;
}
