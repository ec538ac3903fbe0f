namespace Zimbler.Level;

/// <summary>
/// A platform with several sides. Whenever the hero lands on one, a wave runs down the track and turns every flip
/// platform to its next side.
/// </summary>
public sealed class PlatformFlip : Component
{
    public float m_FlipTime = 1;

    /// <summary>Seconds that the wave needs for each unit ahead of the hero.</summary>
    public float m_DelayDistanceMultiplier = 0.01f;

    public ePlatformProperty[] m_SideType = [];
    public Curve m_FlipCurve = Curve.Linear(0, 0, 1, 1);
    public float m_FlipRotation = 180;
    public ClipPlayer? m_Animation;
    public string[] m_AnimationNames = [];
    public AudioPoolRandomClip m_Audio = new();
    public AudioSource? m_AudioSource;
    public int m_FlipIndex;

    private Transform? m_Pivot;
    private bool m_Flip;
    private float m_Timer;
    private float m_Angle;
    private float m_OldRotation;

    /// <summary>What the side that is up, or on its way up, does to a hero who lands.</summary>
    public ePlatformProperty SideType => m_SideType[m_FlipIndex];

    [Callable]
    public void Flip()
    {
        PlayerController? hero = PlayerController.Instance;
        float ahead = Transform.Position.Z - (hero == null ? 0 : hero.ModelPosition.Position.Z);
        Invoke(nameof(FlipInvoke), m_DelayDistanceMultiplier * ahead);
    }

    [Callable]
    public void FlipInvoke()
    {
        m_FlipIndex = (m_FlipIndex + 1) % m_SideType.Length;
        m_Audio.PlayClip(m_AudioSource);
        m_Flip = true;
        m_Timer = 0;
        m_OldRotation = m_Angle;
        PlaySideAnimation();
    }

    /// <summary>Puts the platform on a side at once.</summary>
    [Callable]
    public void Init(int flipIndex)
    {
        m_FlipIndex = flipIndex;
        m_Flip = false;
        TurnPivot(m_FlipIndex * m_FlipRotation);
        ShowPivot(true);
        PlaySideAnimation();
    }

    [Callable]
    public void OnTriggerBreak() => ShowPivot(false);

    protected override void OnCreate()
    {
        m_Pivot = Transform.FindInChildren("Pivot");

        // A platform that begins on another side has to show that side.
        if (m_FlipIndex != 0)
        {
            Init(m_FlipIndex);
        }
    }

    protected override void OnFrame()
    {
        if (!m_Flip)
        {
            return;
        }

        m_Timer += Time.DeltaTime;
        m_Flip = m_Timer < m_FlipTime;
        TurnPivot(m_Flip ? m_OldRotation + m_FlipRotation * m_FlipCurve.Evaluate(m_Timer / m_FlipTime) : m_FlipIndex * m_FlipRotation);
    }

    private void TurnPivot(float angle)
    {
        m_Angle = angle;
        if (m_Pivot != null)
        {
            m_Pivot.LocalRotation = Rotations.Euler(angle, 0, 0);
        }
    }

    private void ShowPivot(bool shown)
    {
        if (m_Pivot != null)
        {
            m_Pivot.SceneObject.SetActive(shown);
        }
    }

    private void PlaySideAnimation()
    {
        if (m_Animation != null && m_FlipIndex < m_AnimationNames.Length)
        {
            m_Animation.Play(m_AnimationNames[m_FlipIndex]);
        }
    }
}
