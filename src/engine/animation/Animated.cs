namespace Engine;

/// <summary>A component that plays clips on its object and the children, once a frame, after the routines.</summary>
public abstract class Animated : Component
{
    private static readonly LiveList<Animated> s_Running = new();

    /// <summary>Plays on while the game is paused.</summary>
    public bool UnscaledTime;

    private protected Animated() => Pose = new Pose(this);

    private protected Pose Pose { get; }

    /// <summary>Shows the present pose at once, without letting time pass.</summary>
    public void Evaluate()
    {
        if (IsActiveAndEnabled)
        {
            Advance(0f);
        }
    }

    internal static void StepAll()
    {
        foreach (var animated in s_Running.Settle())
        {
            if (animated.IsActiveAndEnabled)
            {
                Callbacks.Guard(animated, animated, static due => due.Advance(due.UnscaledTime ? Time.UnscaledDeltaTime : Time.DeltaTime));
            }
        }
    }

    protected override void OnEnable() => s_Running.Add(this);

    protected override void OnDisable()
    {
        s_Running.Remove(this);
        Pose.Forget();
    }

    private protected abstract void Advance(float seconds);
}
