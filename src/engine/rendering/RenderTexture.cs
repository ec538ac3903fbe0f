namespace Engine;

/// <summary>A texture that a camera draws into. It starts out clear, and its pixels live in the window alone.</summary>
public sealed class RenderTexture : Texture
{
}
