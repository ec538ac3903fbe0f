namespace Engine;

/// <summary>One run through a clip: how far it has come, and which events it still owes.</summary>
internal sealed class Playhead(AnimationClip? clip, bool loop, Pose pose)
{
    private readonly ClipTrack[] m_Tracks = clip == null ? [] : clip.ReadTracks;
    private readonly ClipEvent[] m_Events = clip == null ? [] : clip.Events;
    private bool m_Fresh = true;
    private int m_Jumps;

    /// <summary>What each track moves; nothing where its target is missing.</summary>
    public Channel?[] Channels { get; } = clip == null ? [] : Array.ConvertAll(clip.ReadTracks, track => pose.Bind(track.Target));

    public float Length => clip == null ? 0f : clip.Length;

    public bool Loop => loop;

    /// <summary>Seconds since the start; grows on past the end.</summary>
    public float Time { get; private set; }

    public float PreviousTime { get; private set; }

    public void JumpTo(float time)
    {
        (Time, PreviousTime, m_Fresh) = (time, time, true);
        m_Jumps++;
    }

    public void Advance(float seconds) => (PreviousTime, Time) = (Time, Time + seconds);

    public Vector4 Sample(int track, Channel channel) => channel.FromKey(m_Tracks[track].Sample(clip!.Wrap(Time, loop)));

    /// <summary>Sends the events of the last advance, until a handler stops the owner or starts this clip anew.</summary>
    public void SendEvents(Component owner)
    {
        var from = PreviousTime;
        var to = Time;
        var fresh = m_Fresh;
        var jumps = m_Jumps;
        (PreviousTime, m_Fresh) = (Time, false);
        if (m_Events.Length == 0)
        {
            return;
        }

        bool repeats = loop && Length > 0f;
        int lastPass = repeats ? Maths.FloorToInt(to / Length) : 0;
        for (int pass = repeats ? Maths.FloorToInt(from / Length) : 0; pass <= lastPass; pass++)
        {
            foreach (var clipEvent in m_Events)
            {
                float time = pass * Length + clipEvent.Time;
                if ((time > from || (fresh && time == from)) && time <= to)
                {
                    if (jumps != m_Jumps || !owner.IsActiveAndEnabled)
                    {
                        return;
                    }

                    owner.SceneObject.SendMessage(clipEvent.Method, clipEvent.Argument);
                }
            }
        }
    }
}
