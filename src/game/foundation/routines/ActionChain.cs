namespace Zimbler.Foundation;

/// <summary>
/// Steps that run one after another. Each is handed the continuation that starts the next; the last gets none and
/// runs with the chain already idle.
/// </summary>
public sealed class ActionChain
{
    private readonly List<Action<Action?>> m_Actions = [];

    // Moves on with every step and every stop, so only the newest continuation works, and only once.
    private int m_Turn;

    public bool InProgress { get; set; }

    public int Count => m_Actions.Count;

    public Action<Action?> this[int index] => m_Actions[index];

    /// <summary>Appends a step. Ignored while the chain runs.</summary>
    public void Add(Action<Action?> step)
    {
        if (!InProgress)
        {
            m_Actions.Add(step);
        }
    }

    /// <summary>Removes all steps. Ignored while the chain runs.</summary>
    public void Clear()
    {
        if (!InProgress)
        {
            Stop();
        }
    }

    /// <summary>Abandons a run and removes all steps.</summary>
    public void Stop()
    {
        InProgress = false;
        m_Actions.Clear();
        m_Turn++;
    }

    public void DoChain()
    {
        if (Count > 0 && !InProgress)
        {
            InProgress = true;
            RunStep(0);
        }
    }

    private void RunStep(int index)
    {
        int turn = ++m_Turn;
        if (index == Count - 1)
        {
            InProgress = false;
            m_Actions[index](null);
            return;
        }

        m_Actions[index](() =>
        {
            if (turn == m_Turn)
            {
                RunStep(index + 1);
            }
        });
    }
}
