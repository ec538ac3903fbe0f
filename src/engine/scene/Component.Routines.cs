namespace Engine;

public abstract partial class Component
{
    private List<Routine>? m_Routines;

    /// <summary>Runs the routine up to its first wait. It ends for good when the object is switched off or destroyed.</summary>
    public Routine? StartRoutine(IEnumerator<Wait> steps) => StartRoutine(steps, name: null);

    /// <summary>Starts a [Callable] iterator method so that <see cref="StopRoutine(string)"/> can stop it.</summary>
    public Routine? StartRoutine(string method, object? argument = null) =>
        CallableMethods.Require(this, method, argument)?.Call(this, argument) is IEnumerator<Wait> steps ? StartRoutine(steps, method) : null;

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutine(string method)
    {
        for (int i = (m_Routines?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (m_Routines![i].Name == method)
            {
                m_Routines[i].Stop();
            }
        }
    }

    public void StopAllRoutines()
    {
        while (m_Routines is [.., Routine last])
        {
            last.Stop();
        }
    }

    /// <summary>Calls a [Callable] method after some scaled seconds, whether the object is active then or not.</summary>
    public void Invoke(string method, float seconds)
    {
        if (!IsDestroyed && CallableMethods.Require(this, method, null) is { } callable)
        {
            DelayedCalls.Add(this, callable, seconds);
        }
    }

    /// <summary>Without a name, cancels all delayed calls of this component.</summary>
    public void CancelInvoke(string? method = null) => DelayedCalls.Cancel(this, method);

    public bool IsInvoking(string? method = null) => !IsDestroyed && DelayedCalls.IsPending(this, method);

    internal void Forget(Routine routine) => m_Routines!.RemoveAt(m_Routines.LastIndexOf(routine));

    private Routine? StartRoutine(IEnumerator<Wait> steps, string? name)
    {
        if (IsDestroyed)
        {
            return null;
        }

        if (!SceneObject.ActiveInHierarchy)
        {
            Logger.Error($"[{GetType().Name}] A routine cannot start on the inactive object '{Name}'.", this);
            return null;
        }

        var routine = new Routine(this, steps, name);
        (m_Routines ??= []).Add(routine);
        Routines.Start(routine);
        return routine;
    }
}
