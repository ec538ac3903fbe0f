namespace Tests;

/// <summary>
/// Plays with the mouse: after every landing he takes a fresh grip in the middle of the window and drags towards the nearest
/// safe platform of the next row. Call <see cref="Steer"/> before each frame.
/// </summary>
public sealed class SimulatedPlayer
{
    /// <summary>The share of the gap to the finger's target that the hero closes in a second, as a rate.</summary>
    private const float HeroEagerness = 2.6f;

    private readonly List<Collider> m_Colliders = [];
    private RowData? m_Row;
    private bool m_Holding;
    private float m_GripX;

    private static PlayerController Hero => PlayerController.Instance;

    public void Steer()
    {
        RowData? row = Hero.GameRunning && !Hero.StopPlayerInput ? GeneratedTrackManager.Instance.RowNext : null;
        if (row != m_Row)
        {
            m_Row = row;
            Regrip();
        }

        if (row != null && ChoosePlatform(row) is float goal)
        {
            // He asks for more than the gap, so that the hero's easing is over the platform in time.
            float secondsLeft = MathF.Max(0.2f, (row.m_Distance - Hero.CurrentLanePosition.Z) / Hero.CurrentVelocity);
            float target = Hero.CurrentLane + (goal - Hero.CurrentLane) / (1f - MathF.Exp(-HeroEagerness * secondsLeft));
            InputFeed.PointerMoved(0, Pixel((target - m_GripX) / DragOneToOneControlScheme._moveScalar));
        }
    }

    /// <summary>Frees the mouse for something else. The next <see cref="Steer"/> takes a new grip.</summary>
    public void LetGo()
    {
        m_Row = null;
        Regrip();
    }

    private static Vector2 Pixel(float fromMiddle) => new(Screen.Width * Maths.Clamp01(0.5f + fromMiddle), Screen.Height * 0.3f);

    private static bool IsSafe(Collider platform)
    {
        PlatformFlip? flip = platform.GetComponentInParent<PlatformFlip>();
        return platform.SceneObject.Layer == HeroLayers.Platforms && (flip == null || flip.SideType != ePlatformProperty.Death);
    }

    private void Regrip()
    {
        if (m_Holding)
        {
            InputFeed.PointerUp(0, Input.MousePosition);
        }

        m_Holding = m_Row != null;
        if (m_Holding)
        {
            m_GripX = Hero.CurrentLane;
            InputFeed.PointerDown(0, Pixel(0f));
        }
    }

    private float? ChoosePlatform(RowData row)
    {
        if (row.m_Instance == null)
        {
            return null;
        }

        float? nearest = null;
        row.m_Instance.GetComponentsInChildren(m_Colliders);
        foreach (Collider platform in m_Colliders)
        {
            float x = platform.Transform.Position.X;
            if (IsSafe(platform) && (nearest == null || MathF.Abs(x - m_GripX) < MathF.Abs(nearest.Value - m_GripX)))
            {
                nearest = x;
            }
        }

        return nearest;
    }
}
