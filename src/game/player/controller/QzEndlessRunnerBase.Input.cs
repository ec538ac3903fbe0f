/*
 * Turns the input controller's gestures into buffered ones and offers them to the runner through
 * overridable hooks. UpdateControllerInput refreshes tilt, buffers this frame's gestures, then
 * calls the hooks: the lane change on each update, the others only while their gesture is waiting.
 * ClearControlStates drops whatever is still waiting.
 */
namespace Zimbler.Player;

// Gestures last one frame, so they are kept here until the runner has acted on them.
public abstract partial class QzEndlessRunnerBase<T, U>
{
    protected Vector3 m_Accelerometer;

    /// <summary>-1 left, +1 right, 0 none.</summary>
    protected internal int m_BufferedLaneSwitch;

    /// <summary>While set, swipes to the left and right are ignored.</summary>
    protected bool m_KnockerActive;

    private InputController? m_InputController;
    private bool m_BufferedJumping;
    private bool m_BufferedDucking;
    private bool m_BufferedTap;
    private bool m_BufferedDoubleTap;

    public eControlState ControlState { get; set; } = eControlState.Normal;

    public virtual void UpdateControllerInput()
    {
        // The lane hook still runs here, so a switch already under way can carry on without input.
        // Other buffered gestures are neither offered nor dropped.
        if (ControlState == eControlState.Off || m_InputController == null)
        {
            ControlsLaneChange();
            m_Accelerometer = Vector3.Zero;
            return;
        }

        ControlsAccelerometer();
        BufferGestures(m_InputController);
        ControlsLaneChange();
        // The hook is called only while a jump is buffered, and one that answers false is asked
        // again at the next update. The three lines below work alike.
        m_BufferedJumping = m_BufferedJumping && !ControlsJump();
        m_BufferedDucking = m_BufferedDucking && !ControlsDuck();
        m_BufferedTap = m_BufferedTap && !ControlsTap();
        m_BufferedDoubleTap = m_BufferedDoubleTap && !ControlsDoubleTap();
    }

    public virtual void ControlsAccelerometer()
    {
        if (m_InputController != null)
        {
            m_Accelerometer = m_InputController.m_Acceleration;
        }
    }

    public virtual void ClearControlStates()
    {
        if (SwipeInterpreter.Instance != null)
        {
            SwipeInterpreter.Instance.Reset();
        }

        m_BufferedLaneSwitch = 0;
        m_BufferedJumping = m_BufferedDucking = m_BufferedTap = m_BufferedDoubleTap = false;
    }

    /// <summary>
    /// An override has to set m_BufferedLaneSwitch back to 0 itself, since UpdateControllerInput
    /// does not.
    /// </summary>
    protected virtual void ControlsLaneChange()
    {
    }

    // Each of these answers whether it has used up its gesture.
    protected virtual bool ControlsJump() => true;

    protected virtual bool ControlsDuck() => true;

    protected virtual bool ControlsTap() => true;

    protected virtual bool ControlsDoubleTap() => true;

    private void BufferGestures(InputController input)
    {
        // Left wins if both were activated in the same frame.
        int side = input.WasActivated(InputController.State.Left) ? -1 : input.WasActivated(InputController.State.Right) ? 1 : 0;
        if (side != 0 && !m_KnockerActive)
        {
            // A newer swipe replaces one still waiting. Inverted, a swipe to the left (-1) is
            // stored as +1.
            m_BufferedLaneSwitch = ControlState == eControlState.Invert ? -side : side;
        }

        m_BufferedJumping |= input.WasActivated(InputController.State.Up);
        m_BufferedDucking |= input.WasActivated(InputController.State.Down);
        m_BufferedDoubleTap |= input.WasActivated(InputController.State.DoubleTap);
        // A tap counts on its release, unlike the other gestures.
        m_BufferedTap |= input.WasDeactivated(InputController.State.Tap);
    }
}
