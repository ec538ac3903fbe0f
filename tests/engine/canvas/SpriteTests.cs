/*
 * Nests one sprite in a layer of another and checks the flat list of layers to be drawn, with
 * contour, placing and colours worked out.
 */
namespace Tests;

public sealed class SpriteTests
{
    [Fact]
    public void ASpriteInASpriteIsPlacedScaledAndDyed()
    {
        var head = new Sprite
        {
            Layers =
            [
                new SpriteLayer { Shape = SpriteShape.Polygon, Points = [Vector2.Zero, new(4f, 0f), new(0f, 4f)], Offset = new(5f, 0f), Radius = 3f },
                new SpriteLayer { Shape = SpriteShape.Ellipse, Size = new(2f), Colour = new(0.5f, 1f, 1f) },
            ],
        };
        var portrait = new Sprite
        {
            Contour = 1f,
            ContourColour = Colour.Black,
            Layers = [new SpriteLayer { Sprite = head, Offset = new(0f, 10f), Angle = 90f, Scale = 2f, Colour = new(1f, 0.5f, 0f), BottomColour = new(0f, 0f, 1f) }],
        };

        SpriteLayer[] drawn = portrait.DrawnLayers;

        // Both contour layers come before both fills. The ellipse's colour is a product: (0.5, 1,
        // 1) times (1, 0.5, 0) gives (0.5, 0.5, 0).
        Assert.Equal([Colour.Black, Colour.Black, new(1f, 0.5f, 0f), new(0.5f, 0.5f, 0f)], drawn.Select(layer => layer.Colour));
        Assert.Equal(new Colour(0f, 0f, 1f), drawn[3].BottomColour);
        // Offset (5, 0) is doubled to (10, 0), turned by 90 degrees to (0, 10), then moved by (0,
        // 10).
        Assert.Equal(0f, Vector2.Distance(new(0f, 20f), drawn[2].Offset), 4);
        Assert.Equal((90f, 6f, new Vector2(8f, 0f)), (drawn[2].Angle, drawn[2].Radius, drawn[2].Points[1]));
        Assert.Equal(new Vector2(4f), drawn[3].Size);
        // Drawing scales copies, so the shared head keeps its radius.
        Assert.Equal(3f, head.Layers[0].Radius);
    }
}
