namespace Zimbler.Presentation;

/// <summary>The events of one clip. It follows the clip's own time, and that of a queued copy when the clip itself is not playing.</summary>
public sealed class QzSequence : IAuthoredRecord
{
    /// <summary>Empty for a default clip that is written in place.</summary>
    public string m_AnimationName = "";

    /// <summary>The kind that an authoring tool gives new events.</summary>
    public eAction m_Action;
    public List<QzSequenceEvent> m_Events = [];

    private string m_AnimationName_Clone = ClipPlayer.QueuedSuffix;
    private bool m_Queued;
    private bool m_Playing;
    private float m_Time;

    public enum eAction
    {
        Animation,
        SceneObject,
        Message,
        PlaySound,
        ShakeScreen,
        Particle,
        Component,
    }

    public void Update(ClipPlayer animation)
    {
        if (m_Queued || !Follow(animation[m_AnimationName]))
        {
            m_Queued = Follow(animation[m_AnimationName_Clone]);
        }
    }

    public override string ToString() => m_AnimationName;

    void IAuthoredRecord.OnLoaded() => m_AnimationName_Clone = m_AnimationName + ClipPlayer.QueuedSuffix;

    /// <summary>Answers whether the clip is playing.</summary>
    private bool Follow(ClipState? state)
    {
        if (state is not { Enabled: true })
        {
            End();
            return false;
        }

        float from = m_Time;
        m_Playing = true;
        m_Time = state.Time > state.Length ? state.Time % state.Length : state.Time;
        if (from > m_Time)
        {
            from = m_Time - Time.DeltaTime;
        }

        foreach (QzSequenceEvent due in m_Events)
        {
            if (!due.m_End && due.m_Time >= from && due.m_Time <= m_Time)
            {
                due.m_Action?.DoEvent();
            }
        }

        return true;
    }

    private void End()
    {
        if (!m_Playing)
        {
            return;
        }

        (m_Playing, m_Time) = (false, 0);
        foreach (QzSequenceEvent due in m_Events)
        {
            if (due.m_End)
            {
                due.m_Action?.DoEvent();
            }
        }
    }
}
