namespace Zimbler.Presentation;

/// <summary>Base of every screen and popup. The <see cref="UIManager"/> makes, shows and takes back all instances.</summary>
public abstract class UIPanel : Component
{
    [Authored]
    private bool m_Fullscreen;

    /// <summary>A full-screen panel hides every panel below it.</summary>
    public bool Fullscreen => m_Fullscreen;

    public bool Showing { get; private set; }

    public bool OnStack { get; private set; }

    public bool Focued { get; private set; }

    /// <summary>When it last came to the top of the stack, in real seconds.</summary>
    public double FocusedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>Takes this panel off the stack, wherever it lies. Only the call that did so answers true: call back only then.</summary>
    [Callable]
    public bool PopSelf() => OnStack && UIManager.Instance != null && UIManager.Instance.Remove(this);

    /// <summary>The seconds are game time and pass also while the panel is hidden. An earlier pop ends the wait.</summary>
    public void PopSelfAfter(float seconds) => Invoke(nameof(PopSelf), seconds);

    /// <summary>The place for per-use resets: instances are pooled. The panel is still inactive here.</summary>
    public virtual void OnPushedToStack()
    {
    }

    /// <summary>The only call that a popped panel gets: it is told neither that it is hidden nor that it lost focus.</summary>
    public virtual void OnPoppedFromStack()
    {
    }

    public virtual void OnShow()
    {
    }

    public virtual void OnHide()
    {
    }

    public virtual void OnGainedFocus()
    {
    }

    /// <summary>Another panel became the top while this one stays visible.</summary>
    public virtual void OnLostFocus()
    {
    }

    internal void _Pushed()
    {
        OnStack = true;
        Tell(static panel => panel.OnPushedToStack());
    }

    internal void _Popped(UIManager manager)
    {
        Focued = Showing = OnStack = false;
        CancelInvoke(nameof(PopSelf));
        manager.ReleasePanel(this);
        Tell(static panel => panel.OnPoppedFromStack());
    }

    internal void _Show(UIManager manager)
    {
        Showing = true;
        manager.ShowOrderTransform(this);
        Tell(static panel => panel.OnShow());

        // This frame's animation is over. Without its first pose the panel would flash up finished, and only then slide in.
        using var scratch = Scratch<Animated>.Borrow(out List<Animated> animations);
        GetComponentsInChildren(animations);
        foreach (Animated animation in animations)
        {
            animation.Evaluate();
        }
    }

    internal void _Hide(UIManager manager)
    {
        Focued = Showing = false;
        manager.HideOrderTransform(this);
        Tell(static panel => panel.OnHide());
    }

    internal void _GainedFocus()
    {
        Focued = true;
        FocusedAt = Time.PreciseRealSeconds;
        Tell(static panel => panel.OnGainedFocus());
    }

    internal void _LostFocus()
    {
        Focued = false;
        Tell(static panel => panel.OnLostFocus());
    }

    /// <summary>Leaves the stack and then calls back, once however often it is asked. The callback may push the next panel.</summary>
    protected void PopThen(Action? callback)
    {
        if (PopSelf())
        {
            callback?.Invoke();
        }
    }

    // One broken panel must not leave the stack half changed.
    private void Tell(Action<UIPanel> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception exception)
        {
            Logger.Exception(exception, this);
        }
    }
}
