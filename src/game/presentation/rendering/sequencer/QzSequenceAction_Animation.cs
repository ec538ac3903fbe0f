namespace Zimbler.Presentation;

/// <summary>Plays, stops or queues a clip.</summary>
public sealed class QzSequenceAction_Animation : QzSequenceAction
{
    public ClipPlayer? m_Animation;
    public string m_AnimationClipName = "";
    public eAnimationAction m_AnimationAction;
    public float m_Crossfade;

    /// <summary>Where the clip starts, drawn between two fractions of its length.</summary>
    public FloatRange m_TimeOffset;

    private readonly QzAnimation m_Player = new(null);

    public override EngineObject? Receiver { get => m_Animation; set => m_Animation = value as ClipPlayer; }

    public override void DoEvent()
    {
        m_Player.GetAnimation = m_Animation;
        m_Player.Perform(m_AnimationAction, m_AnimationClipName, m_Crossfade, Chance.Range(m_TimeOffset));
    }
}
