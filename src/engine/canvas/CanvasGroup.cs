namespace Engine;

/// <summary>Fades its element and everything below it.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1f;
}
