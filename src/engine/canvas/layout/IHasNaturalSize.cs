namespace Engine;

/// <summary>Content that gives its element a size wherever the <see cref="RectTransform"/> names none.</summary>
internal interface IHasNaturalSize
{
    float NaturalWidth();

    float NaturalHeight(float width);
}
