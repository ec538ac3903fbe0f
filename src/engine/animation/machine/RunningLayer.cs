/*
 * Plays one layer: it holds the current state, the blend into it and the calls to its behaviours.
 * Advance takes at most one transition and moves the clip, Mix lays the result over the pose and
 * remembers it, and Tell sends events and updates. Enter copies the remembered values as the start
 * of the new blend, so the old clip need not run on. Behaviours and event handlers may call back
 * into the animator, so the flags are set before they are told.
 */
namespace Engine;

/// <summary>One layer as one animator plays it. Blends start at the pose last shown, so interrupting one never jumps.</summary>
internal sealed class RunningLayer
{
    private readonly Animator m_Animator;
    private readonly AnimatorLayer m_Layer;
    private readonly int m_Number;
    private readonly Channel[] m_Channels;

    // For each state and channel: the track that moves it, or -1.
    private readonly int[][] m_Tracks;
    /// <summary>
    /// Null where this layer moved nothing in its last mix.
    /// </summary>
    private readonly Vector4?[] m_Shown;
    private readonly Vector4?[] m_BlendFrom;

    private RunningState m_Playing;
    private RunningState? m_Leaving;
    private AnimatorStateInfo m_LeavingInfo;
    /// <summary>
    /// Whether the behaviours of m_Playing have been told of its start; a state that was never
    /// announced is not told that it was left.
    /// </summary>
    private bool m_Entered;
    private float m_BlendSeconds;
    private float m_BlendTime;

    public RunningLayer(Animator animator, AnimatorLayer layer, int number, Pose pose)
    {
        m_Animator = animator;
        m_Layer = layer;
        m_Number = number;
        Weight = layer.Weight;
        States = [.. layer.States.Select((state, i) => new RunningState(state, i, pose))];
        // Tracks with a missing target have no channel, and OfType drops them.
        m_Channels = [.. States.SelectMany(state => state.Playhead.Channels).OfType<Channel>().Distinct()];
        m_Tracks = Array.ConvertAll(
            States, state => Array.ConvertAll(m_Channels, channel => Array.IndexOf(state.Playhead.Channels, channel)));
        m_Shown = new Vector4?[m_Channels.Length];
        m_BlendFrom = new Vector4?[m_Channels.Length];
        m_Playing = States[0];
    }

    public RunningState[] States { get; }

    public float Weight { get; set; }

    /// <summary>The old state for as long as a blend lasts.</summary>
    public AnimatorStateInfo Info => m_Leaving == null ? m_Playing.Info : m_LeavingInfo;

    /// <summary>
    /// Sends no OnLeft; the next Advance announces the first state afresh.
    /// </summary>
    public void Reset()
    {
        m_Playing.Start(0f);
        (m_Playing, m_Leaving, m_Entered) = (States[0], null, false);
        m_Playing.Start(0f);
        Array.Clear(m_Shown);
    }

    public void Enter(int state, float blendSeconds, float normalisedTime = 0f)
    {
        // A blend cut short still owes its old state an OnLeft, and m_Leaving is about to be
        // overwritten.
        EndBlend();
        (m_Leaving, m_LeavingInfo) = (m_Entered ? m_Playing : null, m_Playing.Info);
        (m_BlendSeconds, m_BlendTime) = (blendSeconds, 0f);
        m_Shown.CopyTo(m_BlendFrom, 0);
        // Must follow the reading of Info above, which would otherwise show a rewound state.
        m_Playing.Start(0f);
        (m_Playing, m_Entered) = (States[state], false);
        m_Playing.Start(normalisedTime);
        if (blendSeconds <= 0f)
        {
            // Sends OnLeft before OnEntered and spares Mix a division by 0. In a timed blend,
            // OnLeft comes when the blend ends.
            EndBlend();
        }

        TellEntered();
    }

    public void Advance(float seconds, float[] parameters)
    {
        TellEntered();
        foreach (var transition in m_Layer.Transitions)
        {
            if (transition.TryTake(m_Playing.Number, m_Playing.AtEnd, parameters))
            {
                Enter(transition.Target, transition.Blend);
                break;
            }
        }

        // A state entered just now moves in this same frame: a blend of 0.2 seconds stands at a
        // quarter after a frame of 0.05.
        m_Playing.Advance(seconds, parameters);
        m_BlendTime += seconds;
        if (m_BlendTime >= m_BlendSeconds)
        {
            EndBlend();
        }
    }

    /// <summary>Lays this layer over what the pose holds so far.</summary>
    public void Mix()
    {
        float blend = m_Leaving == null ? 1f : m_BlendTime / m_BlendSeconds;
        int[] tracks = m_Tracks[m_Playing.Number];
        for (int i = 0; i < m_Channels.Length; i++)
        {
            var channel = m_Channels[i];
            // A channel that the new state does not move still fades from its old value to what
            // lies below, and is let go when the blend ends.
            if (tracks[i] < 0 && (blend >= 1f || m_BlendFrom[i] == null))
            {
                m_Shown[i] = null;
                continue;
            }

            var aim = tracks[i] < 0 ? channel.Value : m_Playing.Playhead.Sample(tracks[i], channel);
            var shown = channel.Mix(m_BlendFrom[i] ?? channel.Value, aim, blend);
            // Kept before the layer's weight is applied, or a later blend would apply that weight
            // twice. From 4 towards 8 at blend 0.25 this is 5; weight 0.5 over a 1 below then
            // gives 3.
            m_Shown[i] = shown;
            channel.Value = channel.Mix(channel.Value, shown, Weight);
            channel.Weight += Weight;
        }
    }

    /// <summary>Sends the events and updates of this frame.</summary>
    public void Tell()
    {
        var state = m_Playing;
        state.Playhead.SendEvents(m_Animator);
        foreach (var behaviour in state.Behaviours)
        {
            // Asked again for each behaviour, because the one before may have changed the state or
            // switched the animator off.
            if (m_Entered && state == m_Playing && m_Animator.IsActiveAndEnabled)
            {
                behaviour.OnUpdated(m_Animator, state.Info, m_Number);
            }
        }
    }

    private void TellEntered()
    {
        if (m_Entered || !m_Animator.IsActiveAndEnabled)
        {
            return;
        }

        // Set first, so that a behaviour which enters another state at once has this one properly
        // left.
        m_Entered = true;
        var state = m_Playing;
        foreach (var behaviour in state.Behaviours)
        {
            behaviour.OnEntered(m_Animator, state.Info, m_Number);
        }
    }

    private void EndBlend()
    {
        var left = m_Leaving;
        // Cleared first, so that an Enter from within OnLeft does not report the same state again.
        m_Leaving = null;
        foreach (var behaviour in left?.Behaviours ?? [])
        {
            behaviour.OnLeft(m_Animator, m_LeavingInfo, m_Number);
        }
    }
}
