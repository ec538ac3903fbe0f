namespace Zimbler.Economy;

// The idle wheel follows the pointer and runs on; a hard clockwise flick starts the spin, and a press hurries it.
public sealed partial class ReplicatorPopup : IPointerHandler
{
    private const float AttractAfterSeconds = 3f;
    private const float LeastDivisor = 0.05f;

    [Authored] private bool m_AntiClockwiseFriction;
    [Authored] private float m_AntiClockwiseFrictionAmount = 0.5f;
    [Authored] private float m_ReleaseMultiplier = 1f;
    [Authored] private float m_StartWheelSpeed = 30f;

    /// <summary>What is left of the momentum after a sixtieth of a second.</summary>
    [Authored] private float m_DragMomentum = 0.99f;
    [Authored] private float m_MaxSpeed = 250f;
    [Authored] private float m_IgnitionDelay = 0.2f;
    [Authored] private float m_InitialMomentum = 30f;

    /// <summary>Where a press takes hold of the wheel; everywhere without one.</summary>
    [Authored] private Transform? m_InputArea;

    private Routine? m_IgnitionRoutine;
    private bool m_Held;
    private bool m_Dragging;
    private double m_StartTouchTime;
    private float m_LastTouchAngle;
    private float m_AttractModeTimer;

    /// <summary>Degrees a second, clockwise below 0. During a drag, the degrees dragged.</summary>
    private float m_CurrentDragMomentum;

    void IPointerHandler.OnPointerDown(PointerEvent pointer)
    {
        if (m_State == eState.Spinning)
        {
            m_PrizeWheel?.HurryUp();
            m_Sounds.ChokeSpin();
        }

        m_Held = IsIdle && (m_InputArea == null || Canvas.PixelsOf(m_InputArea).Contains(pointer.Position));
        if (m_Held)
        {
            StopRoutine(m_IgnitionRoutine);
            (m_CurrentDragMomentum, m_AttractModeTimer) = (0f, 0f);
            m_PrizeWheel?.ToggleAttractMode(false);
        }
    }

    void IPointerHandler.OnBeginDrag(PointerEvent pointer)
    {
        m_Dragging = m_Held;
        (m_LastTouchAngle, m_StartTouchTime) = (AngleOf(pointer), Time.PreciseRealSeconds);
    }

    void IPointerHandler.OnDrag(PointerEvent pointer)
    {
        if (m_Dragging && IsIdle)
        {
            float turn = Maths.DeltaAngle(m_LastTouchAngle, AngleOf(pointer));
            m_PrizeWheel?.DragRotate(turn);
            m_CurrentDragMomentum += turn;
            m_LastTouchAngle += turn;
        }
    }

    // The end of a drag is told twice, and both divide: that is what makes a quick flick so much stronger than a slow pull.
    void IPointerHandler.OnPointerUp(PointerEvent pointer) => Release();

    void IPointerHandler.OnEndDrag(PointerEvent pointer)
    {
        Release();
        m_Dragging = false;
    }

    private float AngleOf(PointerEvent pointer)
    {
        Vector2 offset = pointer.Position - Canvas.PixelsOf(m_PrizeWheelParent).Centre;
        return MathF.Atan2(offset.Y, offset.X) * Maths.Rad2Deg;
    }

    private void Release()
    {
        if (m_Dragging)
        {
            m_CurrentDragMomentum /= MathF.Max((float)(Time.PreciseRealSeconds - m_StartTouchTime) * m_ReleaseMultiplier, LeastDivisor);
            if (m_CurrentDragMomentum < -m_StartWheelSpeed)
            {
                StopRoutine(m_IgnitionRoutine);
                m_IgnitionRoutine = StartRoutine(Ignite());
            }
        }
    }

    private IEnumerator<Wait> Ignite()
    {
        yield return Wait.RealSeconds(m_IgnitionDelay);
        if (MathF.Abs(m_CurrentDragMomentum) > m_StartWheelSpeed)
        {
            OnClickSpinReplicator();
        }
    }

    private void LetGo()
    {
        StopRoutine(m_IgnitionRoutine);
        m_Held = false;
        m_Dragging = false;
        m_CurrentDragMomentum = 0f;
        m_AttractModeTimer = 0f;
    }

    private void Coast(PrizeWheel wheel)
    {
        float kept = m_DragMomentum * (m_AntiClockwiseFriction && m_CurrentDragMomentum > 0f ? m_AntiClockwiseFrictionAmount : 1f);
        m_CurrentDragMomentum = Maths.Clamp(m_CurrentDragMomentum * MathF.Pow(kept, Time.DeltaTime * 60f), -m_MaxSpeed, m_MaxSpeed);
        wheel.DragRotate(m_CurrentDragMomentum * Time.DeltaTime);

        m_AttractModeTimer += Time.DeltaTime;
        if (m_AttractModeTimer >= AttractAfterSeconds && MathF.Abs(m_CurrentDragMomentum) < m_StartWheelSpeed)
        {
            wheel.ToggleAttractMode(true);
        }
    }
}
