/*
 * Runs an iterator up to a wait that holds, then gives control back until that wait is over.
 * ResumeIfDue checks frames, times, conditions and waitables, while the end of the frame and a
 * finished operation call Resume directly. Each resumption goes through RunToNextWait, where
 * BeginWait records what to wait for or lets the loop go on. An ending routine passes through
 * Leave, then Finish, or Abandon after Stop.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>An iterator that a component has started. It is done when it has run out, failed or been stopped.</summary>
public sealed class Routine : Operation
{
    private readonly Component m_Owner;
    private IEnumerator<Wait> m_Steps;
    private Stack<IEnumerator<Wait>>? m_Outer;
    private WaitKind m_Kind;
    private object? m_Subject;
    private double m_DueTime;
    private int m_WaitingSinceFrame;

    internal Routine(Component owner, IEnumerator<Wait> steps, string? name) => (m_Owner, m_Steps, Name) = (owner, steps, name);

    /// <summary>The method's name, if it was started by that.</summary>
    internal string? Name { get; }

    internal bool WaitsForEndOfFrame => m_Kind == WaitKind.EndOfFrame;

    /// <summary>May be called from inside the routine, which then ends at its next wait.</summary>
    public void Stop()
    {
        if (!IsDone)
        {
            Leave();
            Abandon();
        }
    }

    internal void ResumeIfDue()
    {
        // A wait begun in this frame is not looked at before the next one, so even zero seconds
        // cost a frame.
        if (!IsDone && m_WaitingSinceFrame != Time.Frame)
        {
            Resume(onlyIfDue: true);
        }
    }

    internal void Resume(bool onlyIfDue = false)
    {
        Component? outer = Callbacks.Called;
        // Put back below because resumptions nest: a step that finishes an operation resumes the
        // routine waiting for it inside this call.
        Callbacks.Called = m_Owner;
        // Stays false if a step or condition throws, so the routine ends below as if it had run
        // out.
        bool waiting = false;
        try
        {
            waiting = (onlyIfDue && m_Kind != WaitKind.NextFrame && !IsDue()) || RunToNextWait();
        }
        catch (Exception exception)
        {
            Logger.Exception(exception, m_Owner);
        }

        Callbacks.Called = outer;
        if (!waiting && !IsDone)
        {
            Leave();
            Finish();
        }
    }

    private void Leave()
    {
        m_Owner.Forget(this);
        // The walk at the end of the frame is what drops finished routines from the running list.
        Routines.VisitAtEndOfFrame();
    }

    private bool IsDue() => m_Kind switch
    {
        WaitKind.Seconds => Time.PreciseNow + Time.Tolerance >= m_DueTime,
        WaitKind.RealSeconds => Time.PreciseRealSeconds + Time.Tolerance >= m_DueTime,
        WaitKind.Condition => ((Func<bool>)m_Subject!)(),
        WaitKind.Waitable => ((IWaitable)m_Subject!).IsDone,
        _ => false,
    };

    // Inlined, because thousands of routines may pass through here in every frame.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool RunToNextWait()
    {
        while (!IsDone)
        {
            if (m_Steps.MoveNext())
            {
                Wait wait = m_Steps.Current;
                m_Kind = wait.Kind;
                m_WaitingSinceFrame = Time.Frame;
                if (wait.Kind == WaitKind.NextFrame || BeginWait(wait))
                {
                    return true;
                }
            }
            else if (m_Outer is { Count: > 0 })
            {
                // The inner steps have run out, so those that yielded them go on in the same pass.
                m_Steps = m_Outer.Pop();
            }
            else
            {
                break;
            }
        }

        return false;
    }

    /// <summary>False when there is nothing to wait for.</summary>
    private bool BeginWait(Wait wait)
    {
        m_Subject = wait.Subject;
        switch (wait.Kind)
        {
            case WaitKind.Seconds:
                m_DueTime = Time.PreciseNow + wait.Duration;
                return true;
            case WaitKind.RealSeconds:
                m_DueTime = Time.PreciseRealSeconds + wait.Duration;
                return true;
            case WaitKind.EndOfFrame:
                Routines.VisitAtEndOfFrame();
                return true;
            case WaitKind.Steps:
                (m_Outer ??= new()).Push(m_Steps);
                m_Steps = (IEnumerator<Wait>)wait.Subject!;
                return false;
            // An operation that is already done falls to the default, whose false sends the loop
            // straight on to the next step.
            case WaitKind.Operation when wait.Subject is Operation { IsDone: false } operation:
                // After a Stop this still calls Resume, which runs no step because IsDone ends the
                // loop at once.
                operation.Completed += _ => Resume();
                return true;
            default:
                return wait.Kind != WaitKind.Operation;
        }
    }
}
