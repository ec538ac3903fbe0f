/*
 * Keeps one state per clip name, made at the first lookup, and mixes the enabled ones into the
 * inherited pose. CrossFade, of which Play is the zero-second case, and Queue only set weights,
 * fade rates and enabled flags; Advance does the visible work each frame. It moves the playheads,
 * mixes, writes the pose, sends events, ends what is over and then starts the next queued copy.
 * Queued copies sit in the same list as the lasting states until End removes them.
 */
namespace Engine;

/// <summary>Plays clips by name, without a state machine.</summary>
public sealed class ClipPlayer : Animated
{
    public const string QueuedSuffix = " - Queued Clone";

    public List<AnimationClip> Clips = [];

    /// <summary>What plays when no name is given. Left out, it is the first of the clips.</summary>
    public AnimationClip? DefaultClip;

    public bool PlayOnEnable = true;

    private readonly List<ClipState> m_States = [];
    /// <summary>
    /// Holds copies that are also in m_States, still disabled, so clearing this queue alone does
    /// not remove them there.
    /// </summary>
    private readonly Queue<ClipState> m_Waiting = [];

    public bool IsPlaying => m_States.Exists(state => state.Enabled);

    /// <summary>The state of the clip that plays when no name is given.</summary>
    public ClipState? MainState => this[MainName];

    private string MainName => DefaultClip != null ? DefaultClip.Name : Clips.Count > 0 ? Clips[0].Name : "";

    /// <summary>The state of a clip, or of a queued copy while that exists.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in m_States)
            {
                if (state.Name == name)
                {
                    return state;
                }
            }

            // A lookup that finds no state adds a disabled one, so even IsClipPlaying can grow the
            // list. The result is null when no clip has the name.
            return FindClip(name) is var clip && clip != null ? Add(new ClipState(name, clip, Pose)) : null;
        }
    }

    public bool IsClipPlaying(string name) => this[name] is { Enabled: true };

    /// <summary>Plays a clip from where its state stands, and stops all others.</summary>
    public void Play(string? name = null) => CrossFade(name, 0f);

    /// <summary>Plays the main clip from its start, also while it is playing.</summary>
    [Callable]
    public void PlayFromStart()
    {
        // Rewinds the main clip too; Play alone would go on from its present time.
        Stop();
        Play();
    }

    public void CrossFade(string? name, float seconds)
    {
        if (Require(name) is not { } chosen)
        {
            return;
        }

        // Waiting copies lose their place here, and the IsClone test below then takes them out of
        // m_States.
        m_Waiting.Clear();
        // Runs backwards because End may remove the entry at i.
        for (int i = m_States.Count - 1; i >= 0; i--)
        {
            var other = m_States[i];
            if (other != chosen && other.Enabled && seconds > 0f)
            {
                // The rate suits a full weight: over 0.5 seconds it is -2, so a state at weight
                // 0.5 is gone after 0.25 seconds.
                other.FadeRate = -1f / seconds;
            }
            else if (other != chosen && (other.Enabled || other.IsClone))
            {
                End(other);
            }
        }

        // A clip that is already playing fades on from its present weight, so it does not jump. A
        // stopped one rests at weight 1 and must be set to 0 before it fades in.
        chosen.Weight = seconds <= 0f ? 1f : chosen.Enabled ? chosen.Weight : 0f;
        chosen.FadeRate = seconds <= 0f ? 0f : 1f / seconds;
        chosen.Enabled = true;
    }

    /// <summary>Plays a copy of the clip, named with <see cref="QueuedSuffix"/>, when everything that plays has ended.</summary>
    public void Queue(string name)
    {
        if (Require(name) is { } original)
        {
            m_Waiting.Enqueue(Add(new ClipState(name + QueuedSuffix, original.Clip, Pose) { IsClone = true }));
            StartWaiting();
        }
    }

    /// <summary>Stops and rewinds one clip, or all of them and the queue. The pose stays as it is.</summary>
    public void Stop(string? name = null)
    {
        if (name == null)
        {
            m_Waiting.Clear();
        }

        for (int i = m_States.Count - 1; i >= 0; i--)
        {
            var state = m_States[i];
            // The clip's own name also ends a copy of it that is playing, but leaves copies that
            // still wait.
            if (name == null || state.Name == name || (state.Clip.Name == name && state.Enabled))
            {
                End(state);
            }
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlayOnEnable && !IsPlaying && (DefaultClip != null || Clips.Count > 0))
        {
            Play();
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop();
    }

    private protected override void Advance(float seconds)
    {
        Pose.Clear();
        foreach (var state in m_States)
        {
            if (state.Enabled)
            {
                state.Playhead.Advance(seconds * state.Speed);
                state.Weight = Maths.Clamp01(state.Weight + state.FadeRate * seconds);
                Mix(state);
            }
        }

        foreach (var channel in Pose.Channels)
        {
            // Fills what the clips leave open with the rest value: a total weight of 0.25 shows a
            // quarter of the clip and three quarters of rest.
            channel.Value = channel.Mix(channel.Rest, channel.Value, channel.Weight);
        }

        Pose.Apply(restoreRest: false);
        // Counts by index because a handler may play, queue or stop clips, and a changed list
        // would break a foreach.
        for (int i = 0; i < m_States.Count; i++)
        {
            if (m_States[i].Enabled)
            {
                m_States[i].Playhead.SendEvents(this);
            }
        }

        // Comes after the events, since End rewinds the playhead and would lose those at the end
        // of the clip.
        for (int i = m_States.Count - 1; i >= 0; i--)
        {
            if (m_States[i] is { Enabled: true, IsOver: true })
            {
                End(m_States[i]);
            }
        }

        StartWaiting();
    }

    /// <summary>
    /// Builds a running average: weights 0.75 and then 0.25 take shares of 1 and 0.25. States at
    /// weight 0 are skipped, which also avoids dividing 0 by 0.
    /// </summary>
    private static void Mix(ClipState state)
    {
        var channels = state.Playhead.Channels;
        for (int track = 0; track < channels.Length && state.Weight > 0f; track++)
        {
            if (channels[track] is { } channel)
            {
                channel.Weight += state.Weight;
                channel.Value = channel.Mix(channel.Value, state.Playhead.Sample(track, channel), state.Weight / channel.Weight);
            }
        }
    }

    private void StartWaiting()
    {
        if (m_Waiting.Count > 0 && !IsPlaying)
        {
            m_Waiting.Dequeue().Enabled = true;
        }
    }

    private void End(ClipState state)
    {
        state.Enabled = false;
        // The jump lets an event at time 0 fire in the next run, and halts a SendEvents that is
        // under way for this state.
        state.Time = 0f;
        state.Weight = 1f;
        state.FadeRate = 0f;
        foreach (var channel in state.Playhead.Channels)
        {
            // Makes the next run write its flags again, even where they equal the last ones
            // written.
            channel?.Forget();
        }

        if (state.IsClone)
        {
            m_States.Remove(state);
        }
    }

    private ClipState Add(ClipState state)
    {
        m_States.Add(state);
        return state;
    }

    private AnimationClip? FindClip(string name)
    {
        foreach (var clip in Clips)
        {
            if (clip.Name == name)
            {
                return clip;
            }
        }

        // The default clip need not be in the list, but a listed clip of the same name wins.
        return DefaultClip != null && DefaultClip.Name == name ? DefaultClip : null;
    }

    private ClipState? Require(string? name)
    {
        name ??= MainName;
        var state = this[name];
        if (state == null)
        {
            Logger.ErrorOnce($"[ClipPlayer] {Name} has no clip \"{name}\"");
        }

        return state;
    }
}
