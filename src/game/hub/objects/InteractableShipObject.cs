/*
 * Handles a click in two stages: ShipClick raises the click event at once, and Invoke_PostClick,
 * m_TimeBetweenClicks later, runs PostEventAction and then the complete callback. The reset runs
 * apart from these: a lone toy schedules its own, while one in a group waits for
 * MultiObjectInteraction to call Invoke_ResetEvent. A click counts only if m_ReadyAt and
 * m_WaitingForReset let it through.
 */
namespace Zimbler.Hub;

/// <summary>A toy: a click raises its event, and a while later it is reset.</summary>
public sealed class InteractableShipObject : InRoomObject
{
    [Authored] private float m_TimeBetweenClicks;
    [Authored] private float m_ResetTime;

    /// <summary>It takes no click until it is reset.</summary>
    [Authored] private bool m_WaitForReset;
    [Authored] private ConfigurableEvent? m_ShipClickEvent;
    [Authored] private ConfigurableEvent? m_ResetEvent;

    private float m_ReadyAt = float.NegativeInfinity;
    private bool m_WaitingForReset;

    /// <summary>Its group resets it.</summary>
    public bool IsMultiObject { private get; set; }

    public Action<InteractableShipObject>? PostEventAction { get; set; }

    public override void ShipClick()
    {
        if (Time.Now < m_ReadyAt || (m_WaitingForReset && m_WaitForReset))
        {
            return;
        }

        base.ShipClick();
        m_ReadyAt = Time.Now + m_TimeBetweenClicks;
        // Without a click event no reset is scheduled and m_WaitingForReset stays false, so only
        // the pause holds back the next click.
        if (m_ShipClickEvent != null)
        {
            m_ShipClickEvent.Invoke();
            m_WaitingForReset = true;
            if (!IsMultiObject)
            {
                Invoke(nameof(Invoke_ResetEvent), m_ResetTime);
            }
        }

        Invoke(nameof(Invoke_PostClick), m_TimeBetweenClicks);
    }

    [Callable]
    public void Invoke_ResetEvent()
    {
        m_ResetEvent?.Invoke();
        m_WaitingForReset = false;
    }

    [Callable]
    public void Invoke_PostClick()
    {
        RunPostEventAction();
        RunActionCompleteCallback();
    }

    public void RunPostEventAction() => PostEventAction?.Invoke(this);
}
