namespace Zimbler.Foundation;

/// <summary>A texture whose pixels are given, not painted from layers.</summary>
public sealed class PixelTexture : Texture
{
    private readonly Colour32[] m_Pixels;

    public PixelTexture(int width, int height, Colour32[] pixels) => (Width, Height, m_Pixels) = (width, height, pixels);

    public override Colour32[] Paint() => m_Pixels;
}
