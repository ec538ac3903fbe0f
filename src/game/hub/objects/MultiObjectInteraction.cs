/*
 * Gathers the clicks of its toys and raises one shared event when enough have come in. OnStart
 * hooks IncrementObjectsClicked to each toy's PostEventAction, so a click is counted only after
 * the toy's own pause. OnFrame compares the counts and calls RunAction, and Invoke_ResetEvent
 * resets the gathered toys and empties the list.
 */
namespace Zimbler.Hub;

/// <summary>A little puzzle: its event comes when all its toys have been clicked, in order if it says so.</summary>
public sealed class MultiObjectInteraction : Component
{
    private readonly List<InteractableShipObject> m_ObjectsClicked = [];

    /// <summary>One that is listed twice has to be clicked twice.</summary>
    [Authored] private List<InteractableShipObject> m_Objects = [];
    [Authored] private bool m_ClickInOrder;
    [Authored] private float m_TimeBetweenClicks;
    [Authored] private float m_ResetTime;
    [Authored] private ConfigurableEvent? m_ShipClickEvent;
    [Authored] private ConfigurableEvent? m_ResetEvent;

    private float m_ReadyAt = float.NegativeInfinity;

    public void RunAction()
    {
        // The list stays full until the reset, so OnFrame calls this again in each frame, and the
        // pause keeps the event from being raised every time.
        if (Time.Now < m_ReadyAt)
        {
            return;
        }

        m_ReadyAt = Time.Now + m_TimeBetweenClicks;
        if (m_ShipClickEvent == null)
        {
            Invoke_ResetEvent();
            return;
        }

        m_ShipClickEvent.Invoke();
        Invoke(nameof(Invoke_ResetEvent), m_ResetTime);
    }

    public void IncrementObjectsClicked(InteractableShipObject clicked)
    {
        if (m_ClickInOrder)
        {
            // Added before the check, so that a wrong toy is reset with the others. If A, B is due
            // and A is clicked twice, index 1 holds A instead of B and the list starts over.
            m_ObjectsClicked.Add(clicked);
            if (m_Objects.ElementAtOrDefault(m_ObjectsClicked.Count - 1) != clicked)
            {
                Invoke_ResetEvent();
            }
        }
        else if (m_ObjectsClicked.Count(toy => toy == clicked) < m_Objects.Count(toy => toy == clicked))
        {
            m_ObjectsClicked.Add(clicked);
        }
    }

    [Callable]
    public void Invoke_ResetEvent()
    {
        m_ObjectsClicked.ForEach(toy => toy.Invoke_ResetEvent());
        m_ObjectsClicked.Clear();
        m_ResetEvent?.Invoke();
    }

    protected override void OnStart()
    {
        // Without Distinct, a toy listed twice would be hooked twice and one click would count as
        // two.
        foreach (InteractableShipObject toy in m_Objects.Distinct())
        {
            toy.IsMultiObject = true;
            toy.PostEventAction += IncrementObjectsClicked;
        }
    }

    protected override void OnFrame()
    {
        if (m_ObjectsClicked.Count >= m_Objects.Count)
        {
            RunAction();
        }
    }
}
