namespace Zimbler.Presentation;

/// <summary>Slides to the right end of its parent while the toggle above it is on, and to the left one while it is off.</summary>
public sealed class SwitchKnob : Component
{
    private const float Seconds = 0.1f;

    protected override void OnEnable() => Slide(1f);

    protected override void OnFrame() => Slide(Time.UnscaledDeltaTime / Seconds);

    private void Slide(float step)
    {
        RectTransform knob = GetComponent<RectTransform>()!;
        float x = Maths.MoveTowards(knob.Pivot.X, GetComponentInParent<Toggle>()!.IsOn ? 1f : 0f, step);
        knob.Anchor = knob.Pivot = new Vector2(x, 0.5f);
    }
}
