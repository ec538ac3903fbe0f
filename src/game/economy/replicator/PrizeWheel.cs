/*
 * Turns the wheel by hand or by a timed spin, then shows what was won. InitialSetup must run
 * first, since it picks WinningPrize and sets the angle per segment that SegmentAt divides by.
 * StartWheel only fixes the end angle and resets the clock; OnFrame carries the spin and raises
 * m_InOutro at its end, without which OnFinish does nothing. Drags and spins both turn the wheel
 * through TurnTo, and flap, blur and light follow from the resulting angle.
 */
namespace Zimbler.Economy;

/// <summary>A wheel whose spin always ends with segment 0, the prize, under the flap. The segments count clockwise.</summary>
public sealed partial class PrizeWheel : Component
{
    /// <summary>Degrees that the flap stays clear of the prize's borders.</summary>
    private const float Margin = 10f;

    /// <summary>How many times as fast a hurried spin runs.</summary>
    private const float Hurry = 5f;

    [Authored] private Animator m_Animator = null!;
    [Authored] private Transform m_Spinner = null!;
    [Authored] private float m_SpinTime;
    [Authored] private int m_MinSpins;
    [Authored] private int m_MaxSpins;
    [Authored] private List<Curve> m_AnimationCurves = [];
    [Authored] private ReplicatorTicker m_Ticker = null!;

    /// <summary>Degrees in a sixtieth of a second from which the flap strikes sparks.</summary>
    [Authored] private float m_TickerAnimationThreshold;
    [Authored] private float m_TickerAnimationSpeed = 1f;
    [Authored] private Label m_TokensText = null!;
    [Authored] private CanvasImage[] m_BlurredImages = [];
    [Authored] private float m_BlurScalar;

    private float m_AnglePerItem;
    private bool m_Spinning;
    private bool m_InOutro;
    private float m_Timer;
    private float m_Pace;
    private float m_MaxAngle;
    private float m_StartingSpinnerAngle;
    private int m_AnimationCurveNumber;
    private float m_PreviousAngle;
    private int m_CurrentSegment = -1;

    /// <summary>From 0 to 360, anticlockwise.</summary>
    public float CurrentAngle { get; private set; }

    public int SegmentUnderFlap => SegmentAt(CurrentAngle);

    /// <summary>
    /// True in every other animator state as well, not just once the intro has played to its end.
    /// </summary>
    public bool IntroFinished => m_Animator.GetState() is not { Name: "ReplicatorIntro", NormalisedTime: < 1f };

    public void DragRotate(float degrees) => TurnTo(CurrentAngle + degrees);

    public void ToggleAttractMode(bool on) => m_Animator.SetBool("AttractMode", on);

    public void UpdateTokenText(int count) => m_TokensText.Text = count > 0 ? $"{count}" : "-";

    public void StartWheel()
    {
        int turns = Chance.Range(m_MinSpins, m_MaxSpins);
        // The end angle is absolute, so whole turns bring segment 0 under the flap wherever the
        // spin starts. With 8 segments of 45 degrees the leeway is 22.5 - 10 = 12.5, and 3 turns
        // end between -1092.5 and -1067.5. Segments of 20 degrees or less get no leeway and stop
        // at their centre.
        float leeway = MathF.Max((m_AnglePerItem / 2f) - Margin, 0f);
        m_MaxAngle = Chance.Range(-leeway, leeway) - (turns * 360f);
        m_AnimationCurveNumber = Chance.Range(0, m_AnimationCurves.Count);
        m_Timer = 0f;
        m_Pace = 1f;
        m_StartingSpinnerAngle = CurrentAngle;
        m_Spinning = true;
        ToggleAttractMode(false);
        m_Animator.SetTrigger("StartWheel");
        m_Animator.SetTrigger("ThrustersActivate");
        m_Animator.SetTrigger("ZoomIn");
    }

    /// <summary>For a player who has seen enough of the spin.</summary>
    public void HurryUp() => m_Pace = Hurry;

    /// <summary>Shows the prize, which the player has had since the spin began.</summary>
    public void OnFinish()
    {
        // Lowering the flag below lets one spin open one result, however often this is called.
        if (!m_InOutro)
        {
            return;
        }

        m_InOutro = false;
        if (WinningPrize!.Rewards is [ZimbleCharacterRewardItem { CharacterData: { } outfit }, ..])
        {
            UIManager.Instance.Push<CostumeRewardPopup>()?.Initialise(outfit, m_IsFTUX, m_CompleteCallback, saveAfterSpin);
        }
        else
        {
            UIManager.Instance.Push<RewardPopup>()?.InitialSetup(WinningPrize, m_CompleteCallback);
        }
    }

    protected override void OnFrame()
    {
        if (m_Spinning)
        {
            // Capping the timer makes the last frame read the curve at exactly 1. The curve has to
            // give 1 there, or the wheel rests away from its target; before that it may overshoot,
            // as the lerp is unclamped.
            m_Timer = MathF.Min(m_Timer + (Time.DeltaTime * m_Pace), m_SpinTime);
            float progress = m_AnimationCurves[m_AnimationCurveNumber].Evaluate(m_Timer / m_SpinTime);
            TurnTo(Maths.LerpUnclamped(m_StartingSpinnerAngle, m_MaxAngle, progress));
            m_Spinning = m_Timer < m_SpinTime;
            m_InOutro = !m_Spinning;
        }

        // Asked until it is answered: the animator forgets all if another screen hides this one.
        if (m_InOutro && m_Animator.GetState().Name != "Outro")
        {
            m_Animator.SetTrigger("Outro");
        }

        // ShowMovement divides by the frame time, which is 0 while time stands still.
        if (Time.DeltaTime > 0f)
        {
            ShowMovement(Maths.DeltaAngle(m_PreviousAngle, CurrentAngle));
        }

        LightSegment();
    }

    /// <summary>
    /// Half a segment is added because segment 0 is centred on angle 0. With 8 segments, 30 degrees
    /// gives 52.5 / 45, segment 1; 350 gives 372.5 / 45 = 8, which the remainder wraps to segment
    /// 0.
    /// </summary>
    private int SegmentAt(float angle) => (int)(((m_AnglePerItem / 2f) + angle) / m_AnglePerItem) % m_PrizeCount;

    private void TurnTo(float angle)
    {
        CurrentAngle = Maths.Repeat(angle, 360f);
        m_Spinner.LocalEulerAngles = new Vector3(0f, 0f, CurrentAngle);
    }

    private void ShowMovement(float turn)
    {
        // Scaled to a sixtieth of a second, so the frame rate doesn't matter: 6 degrees in a
        // thirtieth count as 3.
        float speed = MathF.Abs(turn) / (Time.DeltaTime * 60f);
        m_Animator.SetFloat("TickerSpeed", m_TickerAnimationSpeed);
        m_Animator.SetBool("TickerFlicker", speed >= m_TickerAnimationThreshold);
        foreach (CanvasImage streaks in m_BlurredImages)
        {
            streaks.Alpha = m_Spinning ? Maths.Clamp01(m_BlurScalar * speed) : 0f;
        }

        // A peg stands on every border between two segments.
        if (SegmentAt(m_PreviousAngle) != SegmentUnderFlap)
        {
            m_Ticker.Kick(turn);
        }

        // The lean is 0 on a border. With segments of 45 degrees it nears 22.5 just before a
        // segment's centre and starts again from -22.5 at it.
        m_Ticker.Lean(Maths.Repeat(CurrentAngle, m_AnglePerItem) - (m_AnglePerItem / 2f));
        m_PreviousAngle = CurrentAngle;
    }

    private void LightSegment()
    {
        // Segments that pass while the flap is still moving are skipped, and the light stays where
        // it was.
        if (m_SegmentsParent.IsActiveAndEnabled && SegmentUnderFlap != m_CurrentSegment && m_Ticker.IsAtRest)
        {
            m_SegmentsParent.LightOff(m_CurrentSegment);
            m_SegmentsParent.LightOn(m_CurrentSegment = SegmentUnderFlap);
        }
    }
}
