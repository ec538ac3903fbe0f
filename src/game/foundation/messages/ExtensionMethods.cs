namespace Zimbler.Foundation;

/// <summary>
/// Delayed calls of a <see cref="CallableAttribute"/> method by its name. Unlike the engine's they carry an argument, can
/// count frames, are made at once without a delay, and end when their host is switched off.
/// </summary>
public static class ExtensionMethods
{
    private static readonly List<InvokeObject> s_Pending = [];
    private static int s_NextHandle;

    static ExtensionMethods() => World.OnReset(() =>
    {
        s_Pending.Clear();
        s_NextHandle = 0;
    });

    /// <summary>Calls after scaled seconds. Answers the call's handle, or -1 without a target.</summary>
    public static int InvokeQz(this Component? target, string method, float delay, params object?[]? arguments) =>
        target.InvokeQz(target, method, delay, arguments);

    public static int InvokeQz(this Component? target, Component? host, string method, float delay, params object?[]? arguments) =>
        Schedule(target, host, method, Wait.Seconds(delay), delay > 0f ? 1 : 0, arguments);

    public static int InvokeFrameQz(this Component? target, string method, int frames, params object?[]? arguments) =>
        target.InvokeFrameQz(target, method, frames, arguments);

    public static int InvokeFrameQz(this Component? target, Component? host, string method, int frames, params object?[]? arguments) =>
        Schedule(target, host, method, Wait.NextFrame, frames, arguments);

    /// <summary>Forgets every pending call of that name, but stops only those that this component hosts.</summary>
    public static void CancelInvokeQz(this Component? host, string method)
    {
        if (host == null)
        {
            Logger.Error($"Could not cancel invoke {method} because behaviour is null");
            return;
        }

        s_Pending.FindAll(call => call.Method == method && call.Host == host).ForEach(call => call.Routine.Stop());
        s_Pending.RemoveAll(call => call.Method == method);
    }

    /// <summary>Whether a call of that name is pending on any component at all.</summary>
    public static bool CheckInvokeQz(this Component? host, string method)
    {
        Purge();
        return s_Pending.Exists(call => call.Method == method);
    }

    private static int Schedule(Component? target, Component? host, string method, Wait wait, int times, object?[]? arguments)
    {
        if (target == null || host == null)
        {
            Logger.Error($"Could not invoke {method} because behaviour is null");
            return -1;
        }

        Purge();
        int handle = s_NextHandle++;
        if (host.StartRoutine(CallLater(target, method, wait, times, arguments ?? [])) is { IsDone: false } routine)
        {
            s_Pending.Add(new InvokeObject(method, host, routine));
        }

        return handle;
    }

    private static void Purge() => s_Pending.RemoveAll(call => call.Host == null || call.Routine.IsDone);

    private static IEnumerator<Wait> CallLater(Component target, string method, Wait wait, int times, object?[] arguments)
    {
        for (int i = 0; i < times; i++)
        {
            yield return wait;
        }

        if (target != null && !MessengerThatIncludesInactiveElements.InvokeIfExists(target, method, arguments))
        {
            Logger.Error($"Invoke could not find method:{method} in type:{target.GetType().FullName} for instance:{target.Name} ", target);
        }
    }

    private readonly record struct InvokeObject(string Method, Component Host, Routine Routine);
}
