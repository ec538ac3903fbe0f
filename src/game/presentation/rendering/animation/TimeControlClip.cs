namespace Zimbler.Presentation;

/// <summary>
/// Sets the speed of a timeline, which is the <see cref="ClipPlayer"/> beside it with one clip, during a stretch of that clip.
/// The speed stays afterwards, until another of these changes it.
/// </summary>
public sealed class TimeControlClip : Component
{
    [Authored] private float m_StartTime;
    [Authored] private float m_EndTime = float.PositiveInfinity;
    [Authored] private TimeControlBehaviour m_Template = new();

    private ClipPlayer? m_Timeline;

    public TimeControlBehaviour Behaviour => m_Template;

    protected override void OnCreate() => m_Timeline = GetComponent<ClipPlayer>();

    protected override void OnFrame()
    {
        if (m_Timeline == null || m_Timeline.MainState is not { Enabled: true } state)
        {
            return;
        }

        float time = state.Clip.Loop ? Maths.Repeat(state.Time, state.Length) : state.Time;
        if (time >= m_StartTime && time < m_EndTime)
        {
            state.Speed = m_Template.m_CurrentSpeed;
        }
    }
}
