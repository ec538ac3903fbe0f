namespace Engine;

internal static class TextAlignments
{
    /// <summary>The share of the free room that lies to the left and above.</summary>
    public static Vector2 FromTopLeft(this TextAlignment alignment) => new Vector2((int)alignment % 3, (int)alignment / 3) / 2f;
}
