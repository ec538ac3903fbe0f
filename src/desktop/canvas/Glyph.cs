namespace Desktop;

/// <summary>One letter. Its quad is given in ems from the pen on the baseline, y up; its place in the atlas from 0 to 1.</summary>
internal readonly record struct Glyph(Rect Quad, Rect InAtlas);
