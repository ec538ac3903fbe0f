namespace Zimbler.Player;

/// <summary>
/// Lets the left and right keys act as a finger on whichever control scheme is selected. The finger goes straight to the
/// hero, past the input manager, so that letting go of a key is not taken for the lift that fires a shot.
/// </summary>
public sealed class KeyboardSteering(PlayerController hero) : ITouch
{
    // Travel of the finger in window widths. The kick makes even a short tap of a key felt at once.
    private const float Kick = 0.06f;
    private const float SlidePerSecond = 0.4f;
    private const float LaneSwipe = 0.11f;

    private const float TapStep = 4f;

    private int m_Direction;

    public TouchPhase phase { get; private set; }

    public Vector2 position { get; private set; }

    public int fingerId => 1001;

    /// <summary>Call once a frame, before the hero moves.</summary>
    public void Update()
    {
        int direction = MathF.Sign(Input.Axis("Horizontal"));
        if (direction != m_Direction)
        {
            // Turning round takes a new finger: the old one's target would carry the hero on the wrong way.
            if (m_Direction != 0)
            {
                phase = TouchPhase.Ended;
                hero.OnEnded(this);
            }

            m_Direction = direction;
            if (direction != 0)
            {
                Press();
            }
        }
        else if (direction != 0)
        {
            Slide(hero.Controls == PlayerController.eControlMethod.DragModified ? SlidePerSecond * Time.DeltaTime : 0f);
        }
    }

    private void Press()
    {
        phase = TouchPhase.Began;
        position = new Vector2(Screen.Width, Screen.Height) / 2f;
        hero.OnDown(this);
        switch (hero.Controls)
        {
            case PlayerController.eControlMethod.DragModified:
                Slide(Kick);
                break;
            case PlayerController.eControlMethod.Drag:
                Slide(0.5f);
                break;
            case PlayerController.eControlMethod.LaneDrag:
                Slide(LaneSwipe);
                break;
            case PlayerController.eControlMethod.Tap:
                TapBesideHero();
                break;
        }
    }

    private void Slide(float widths)
    {
        phase = TouchPhase.Moved;
        position += Vector2.UnitX * (m_Direction * widths * Screen.Width);
        hero.OnDragged(this);
    }

    private void TapBesideHero()
    {
        Camera? camera = TapControlScheme.View;
        if (camera != null)
        {
            Vector3 ahead = camera.Transform.Position + camera.Transform.Forward * TapControlScheme.TapDepth;
            position = camera.WorldToScreen(ahead.WithX(hero.CurrentLane + m_Direction * TapStep)).AsVector2();
            hero.OnClick(this);
        }
    }
}
