namespace Zimbler.Presentation;

/// <summary>One icon of a reward: it bursts out of where it was won, flies into its counter's icon and is gone.</summary>
public sealed class FlyingReward : Component
{
    public const float Seconds = 0.55f;

    private const float SecondsApart = 0.06f;
    private const float Burst = 260f;

    /// <summary>Spreads any number of icons evenly around their start.</summary>
    private const float GoldenAngle = 2.4f;

    /// <summary>The icon's place in the flock decides which way it bursts out, and how late it arrives.</summary>
    public void Launch(Vector2 fromPixel, CanvasImage target, int place)
    {
        GetComponent<CanvasImage>()!.Sprite = target.Sprite;
        StartRoutine(Fly(OnCanvas(fromPixel), target, place));
    }

    private Vector2 OnCanvas(Vector2 pixel) => (pixel - Screen.SafeArea.Centre) / GetComponentInParent<Canvas>()!.PixelsPerUnit;

    private IEnumerator<Wait> Fly(Vector2 start, CanvasImage target, int place)
    {
        (float sin, float cos) = MathF.SinCos(place * GoldenAngle);
        Vector2 bend = start + (new Vector2(cos, sin) * Burst);
        for (float t = 0f; target != null && target.IsActiveAndEnabled; t += Time.UnscaledDeltaTime / (Seconds + (place * SecondsApart)))
        {
            if (t >= 1f)
            {
                target.GetComponent<ClipPlayer>()?.Play();
                GetComponent<UIAudioSource>()!.Play();
                break;
            }

            Vector2 end = OnCanvas(Canvas.PixelsOf(target.Transform).Centre);
            GetComponent<RectTransform>()!.Position = Vector2.Lerp(Vector2.Lerp(start, bend, t), end, t * t * t);
            Transform.LocalScale = new Vector3(MathF.Min(1f, t * 6f));
            yield return Wait.NextFrame;
        }

        SceneObject.Destroy();
    }
}
