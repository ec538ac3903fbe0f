namespace Engine;

/// <summary>One state as one animator plays it.</summary>
internal sealed class RunningState(AnimatorState state, int number, Pose pose)
{
    public int Number => number;

    public Playhead Playhead { get; } = new(state.Clip, state.Loop ?? (state.Clip != null && state.Clip.Loop), pose);

    public StateBehaviour[] Behaviours { get; } = Array.ConvertAll(state.Behaviours, behaviour => behaviour.Copy());

    /// <summary>True from the end of the clip on; in a loop, for one frame in each round.</summary>
    public bool AtEnd { get; private set; }

    public AnimatorStateInfo Info =>
        new(state.Name, state.Tag, Playhead.Length, Playhead.Length > 0f ? Playhead.Time / Playhead.Length : 1f);

    public void Start(float normalisedTime)
    {
        Playhead.JumpTo(normalisedTime * Playhead.Length);
        AtEnd = false;
    }

    public void Advance(float seconds, float[] parameters)
    {
        Playhead.Advance(seconds * state.Speed * (state.SpeedNumber < 0 ? 1f : parameters[state.SpeedNumber]));
        float length = Playhead.Length;
        AtEnd = Playhead.Loop && length > 0f
            ? MathF.Floor(Playhead.Time / length) > MathF.Floor(Playhead.PreviousTime / length)
            : Playhead.Time >= length;
    }
}
