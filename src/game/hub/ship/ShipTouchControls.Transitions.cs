/*
 * Carries the camera from one place to another over several frames. StartTransition drops the move
 * before it, locks input and starts Travel, which sets the position each frame and ends in Arrive.
 * A touch, the wheel or disabling the component goes through InterruptTransition instead, which
 * leaves the camera where it is and never runs the callback.
 */
namespace Zimbler.Hub;

// The moves that the game makes for the player. One runs at a time, and its end frees all input, whoever had locked it.
public sealed partial class ShipTouchControls
{
    [Authored] private float m_MinTransitionTime;
    [Authored] private Curve? m_TransitionCurve;

    /// <summary>How far the camera draws back on its way, as a share of the way's length.</summary>
    [Authored] private Curve? m_TransitionZoomCurve;

    private Routine? _transitionRoutine;

    public bool IsInTransition => _transitionRoutine != null;

    public void StartTransition(Vector3 start, Vector3 end, float duration, bool useZoomCurve, Action? callback)
    {
        // An inactive object makes no move at all, and the callback is not run either.
        if (!SceneObject.ActiveInHierarchy)
        {
            return;
        }

        DropTransition();
        SetPosition(start);
        Stop = false;
        Hub.PreventAllInput();
        if (duration > 0f)
        {
            // The minimum lifts only durations above 0: with a minimum of 0.5, 0.1 becomes 0.5,
            // but 0 still arrives at once.
            _transitionRoutine = StartRoutine(Travel(start, end, MathF.Max(duration, m_MinTransitionTime), useZoomCurve, callback));
        }
        else
        {
            Arrive(end, callback);
        }
    }

    protected override void OnDisable() => InterruptTransition();

    private IEnumerator<Wait> Travel(Vector3 start, Vector3 end, float duration, bool useZoomCurve, Action? callback)
    {
        float zoomMagnitude = useZoomCurve ? (end - start).AsVector2().Length() : 0f;
        for (float elapsed = 0f; elapsed < duration;)
        {
            yield return Wait.NextFrame;
            elapsed += Time.DeltaTime;
            float part = Maths.Clamp01(elapsed / duration);
            float drawnBack = (m_TransitionZoomCurve?.Evaluate(part) ?? 0f) * zoomMagnitude;
            SetPosition(Maths.Lerp(start, end, m_TransitionCurve?.Evaluate(part) ?? part) - (Vector3.UnitZ * drawnBack));
        }

        // Cleared before the callback, which may start the next move; otherwise that would stop
        // the routine it is called from.
        _transitionRoutine = null;
        Arrive(end, callback);
    }

    private void Arrive(Vector3 end, Action? callback)
    {
        SetPosition(end);
        Hub.AllowAllInput();
        // Last, so that a move started here keeps the input lock that it takes.
        callback?.Invoke();
    }

    private void InterruptTransition()
    {
        if (IsInTransition && Hub != null)
        {
            DropTransition();
            Hub.AllowAllInput();
        }
    }

    /// <summary>
    /// Leaves input as it is: the caller has to free it or lock it again.
    /// </summary>
    private void DropTransition()
    {
        StopRoutine(_transitionRoutine);
        _transitionRoutine = null;
        Hub.OnTransitionDropped();
    }
}
