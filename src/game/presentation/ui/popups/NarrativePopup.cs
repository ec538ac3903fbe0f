namespace Zimbler.Presentation;

/// <summary>Somebody of the crew speaks aboard, and the bubble points up at him.</summary>
public sealed class NarrativePopup : SpeechPopup
{
    /// <summary>So far the tail stays from the bubble's corners, as a share of its width.</summary>
    private const float Corner = 0.08f;

    /// <summary>How far the name on the upper edge reaches into the bubble.</summary>
    private const float NameWidth = 0.36f;

    /// <summary>Where his words come from, when he is heard away from his own place. Set it after the push.</summary>
    public Transform? Source { private get; set; }

    public override void OnPushedToStack()
    {
        base.OnPushedToStack();
        Source = null;
    }

    // The camera may still be moving, and he may walk.
    protected override void OnLateFrame()
    {
        if (Speaker == null || ShipHubController.Instance is not { IsOnScreen: true } hub)
        {
            return;
        }

        Rect bubble = Canvas.PixelsOf(Tail.Transform.Parent!);
        float speaker = hub.ShipCamera.WorldToScreen((Source ?? Speaker.Transform).Position).X;
        if (speaker < 0f || speaker > Screen.Width)
        {
            return;
        }

        float x = Maths.Clamp((speaker - bubble.Min.X) / bubble.Size.X, Corner, 1f - Corner);
        RectTransform tail = Tail.GetComponent<RectTransform>()!;
        tail.Anchor = tail.AnchorMin with { X = x };

        // In a tall window the name hangs at the lower edge. Here it makes room for the tail.
        RectTransform name = NamePlate.GetComponent<RectTransform>()!;
        if (name.AnchorMin.Y > 0f && x < NameWidth == name.AnchorMin.X < 0.5f)
        {
            name.Anchor = name.AnchorMin with { X = 1f - name.AnchorMin.X };
        }
    }
}
