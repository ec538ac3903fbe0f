namespace Engine;

/// <summary>How one clip of a <see cref="ClipPlayer"/> stands.</summary>
public sealed class ClipState
{
    internal ClipState(string name, AnimationClip clip, Pose pose)
    {
        Name = name;
        Clip = clip;
        Playhead = new Playhead(clip, clip.Loop, pose);
    }

    public string Name { get; }

    public AnimationClip Clip { get; }

    /// <summary>Seconds since the start; grows on in a loop.</summary>
    public float Time
    {
        get => Playhead.Time;
        set => Playhead.JumpTo(value);
    }

    public float Length => Playhead.Length;

    public float Speed { get; set; } = 1f;

    /// <summary>Whether the clip is playing.</summary>
    public bool Enabled { get; set; }

    internal Playhead Playhead { get; }

    internal float Weight { get; set; } = 1f;

    /// <summary>Change of weight a second during a cross-fade.</summary>
    internal float FadeRate { get; set; }

    internal bool IsClone { get; init; }

    internal bool IsOver => (FadeRate < 0f && Weight <= 0f) || (!Playhead.Loop && (Speed < 0f ? Time <= 0f : Time >= Length));
}
