namespace Zimbler.Presentation;

/// <summary>A popup that animates in and out. The animations report their ends through <see cref="FinishIntro"/> and <see cref="FinishOutro"/>.</summary>
public abstract class IntroOutroPanel : UIPanel
{
    [Authored]
    private ConfigurableEvent m_Intro = new();

    [Authored]
    private ConfigurableEvent m_Outro = new();

    public enum PanelStates
    {
        Intro,
        Active,
        Outro,
        Inactive,
    }

    public PanelStates CurrentState { get; private set; } = PanelStates.Inactive;

    public override void OnShow()
    {
        SetState(PanelStates.Intro);
        m_Intro.Invoke();
    }

    /// <summary>Closes the popup: it is popped when its outro has ended.</summary>
    [Callable]
    public void PanelOutro()
    {
        SetState(PanelStates.Outro);
        m_Outro.Invoke();
    }

    [Callable]
    public void ActiveState()
    {
        if (CurrentState == PanelStates.Intro)
        {
            SetState(PanelStates.Active);
            ActiveStateStart();
        }
    }

    [Callable]
    public void InactiveState()
    {
        if (CurrentState == PanelStates.Outro)
        {
            SetState(PanelStates.Inactive);
            PopThen(InactiveStateStart);
        }
    }

    /// <summary>Sets the state without any callback.</summary>
    public void SetState(PanelStates state) => CurrentState = state;

    /// <summary>The intro has ended.</summary>
    protected abstract void ActiveStateStart();

    /// <summary>The outro has ended and the panel has been popped.</summary>
    protected abstract void InactiveStateStart();
}
