namespace Zimbler.Presentation;

/// <summary>Tells how long the window is, whichever way it lies.</summary>
public sealed class AspectControl : SceneSingleton<AspectControl>
{
    private const float Squat = 4f / 3f;
    private const float Long = 16f / 9f;

    /// <summary>0 at 4:3 and below, 1 at 16:9 and beyond.</summary>
    public float AspectDelta => Maths.InverseLerp(Squat, Long, (float)Math.Max(Screen.Width, Screen.Height) / Math.Min(Screen.Width, Screen.Height));
}
