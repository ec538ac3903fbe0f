namespace Zimbler.Hub;

/// <summary>Lets a figure get on with its own life, and show its mood, whenever the first layer of its animator is at rest.</summary>
public sealed class CrewFigure : Component
{
    private const int LifeLayer = 1;
    private const int MoodLayer = 2;
    private const float FadeTime = 0.2f;

    /// <summary>Set by clips: 1 is his usual smile, more is wider, and below 0 it is upside down.</summary>
    public float Smile = 1f;

    /// <summary>His state in the layer of lives.</summary>
    [Authored] private string m_Life = "";
    [Authored] private Transform? m_Mouth;

    private Animator m_Animator = null!;

    protected override void OnCreate() => m_Animator = GetComponent<Animator>()!;

    protected override void OnFrame()
    {
        if (m_Animator.GetState(LifeLayer).Name != m_Life)
        {
            m_Animator.Play(m_Life, LifeLayer);
        }

        float resting = m_Animator.GetState().Name == ShipCharacter.m_IdleState ? 1f : 0f;
        float weight = Maths.MoveTowards(m_Animator.GetLayerWeight(LifeLayer), resting, Time.DeltaTime / FadeTime);
        m_Animator.SetLayerWeight(LifeLayer, weight);
        m_Animator.SetLayerWeight(MoodLayer, weight);
    }

    protected override void OnLateFrame()
    {
        if (m_Mouth != null)
        {
            m_Mouth.LocalScale = new Vector3(1f, MathF.Max(MathF.Abs(Smile), 0.4f), 1f);
            m_Mouth.LocalRotation = Rotations.Euler(0f, 0f, Smile < 0f ? 180f : 0f);
        }
    }
}
