namespace Engine;

/// <summary>A clip and how it is played. Without a clip, the state shows the layers below or the rest pose.</summary>
public sealed class AnimatorState
{
    public string Name = "";
    public string Tag = "";
    public AnimationClip? Clip;
    public float Speed = 1f;

    /// <summary>A float parameter that multiplies the speed.</summary>
    public string? SpeedParameter;

    /// <summary>Left out, the clip decides.</summary>
    public bool? Loop;

    public StateBehaviour[] Behaviours = [];

    internal int SpeedNumber { get; set; } = -1;
}
