namespace Heptarc.Utils;

/// <summary>Lines over the game, in pixels from the top left. To be called while an <see cref="IDebugView"/> draws.</summary>
public static class GUI
{
    public static void DrawLine(Vector2 pointA, Vector2 pointB, float width) => DrawLine(pointA, pointB, Colour.White, width);

    public static void DrawLine(Vector2 pointA, Vector2 pointB, Colour colour, float width) => Gui.Drawing?.Stroke(pointA, pointB, colour, width);
}
