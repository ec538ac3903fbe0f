namespace Zimbler.Presentation;

/// <summary>Plays a clip by name, after the last one's "_Out" clip and its own "_In" clip where there are such.</summary>
public sealed class QzAnimation(ClipPlayer? animation)
{
    public ClipPlayer? GetAnimation { get; set; } = animation;

    public void Perform(eAnimationAction action, string name, float crossFade = 0, float timeOffset = 0)
    {
        switch (action)
        {
            case eAnimationAction.Play: Play(name, crossFade, timeOffset); break;
            case eAnimationAction.Stop: Stop(); break;
            case eAnimationAction.Queue: Queue(name); break;
        }
    }

    /// <summary>The cross-fade, in seconds, and the offset, a fraction of its length, hold for the first clip that plays.</summary>
    public void Play(string? name, float crossFade = 0, float timeOffset = 0)
    {
        ClipPlayer? player = GetAnimation;
        if (player == null || string.IsNullOrEmpty(name))
        {
            return;
        }

        AnimationClip? current = CurrentClipOf(player);
        ReadOnlySpan<ClipState?> steps = [current == null ? null : player[current.Name + "_Out"], player[name + "_In"], player[name]];

        // A clip that the player knows only as its default would be lost to it.
        if (current != null && !player.Clips.Contains(current))
        {
            player.Clips.Add(current);
        }

        player.DefaultClip = steps[^1]?.Clip;
        bool started = false;
        foreach (ClipState? step in steps)
        {
            if (step != null && started)
            {
                player.Queue(step.Name);
            }
            else if (step != null)
            {
                step.Time = step.Length * timeOffset;
                player.CrossFade(step.Name, crossFade);
                started = true;
            }
        }
    }

    public void Stop()
    {
        if (GetAnimation != null)
        {
            GetAnimation.Stop();
        }
    }

    /// <summary>Plays the clip when those that are playing have ended.</summary>
    public void Queue(string name)
    {
        if (GetAnimation != null)
        {
            GetAnimation.Queue(name);
        }
    }

    /// <summary>A player that names no default clip has a current one only once its first clip plays.</summary>
    private static AnimationClip? CurrentClipOf(ClipPlayer player) =>
        player.MainState is { } state && (player.DefaultClip != null || state.Enabled) ? state.Clip : null;
}
