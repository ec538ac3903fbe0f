/*
 * Turns input into the hero's sideways position. InputManager events are forwarded to the selected
 * ControlScheme, and in each running sub-step Steer asks that scheme for a target and lets
 * UpdateSideMotion test the way for walls. The schemes sit in an array indexed by eControlMethod,
 * so CreateControlSchemes must run before anything reads ControlScheme. Resetting a scheme drops
 * what it has gathered, which is done whenever old input must not count.
 */
namespace Zimbler.Player;

// Touches and keys go to the selected control scheme, which says where the hero should be sideways.
public sealed partial class PlayerController
{
    private ControlScheme[] m_ControlSchemes = [];
    private KeyboardSteering m_Keyboard = null!;
    private eControlMethod m_Controls;
    private bool m_StopPlayerInput;

    /// <summary>
    /// The values index m_ControlSchemes, so their order must match the array in
    /// CreateControlSchemes. Max is 5, one past the last scheme, and cannot be selected.
    /// </summary>
    public enum eControlMethod
    {
        Tilt,
        Drag,
        DragModified,
        Tap,
        LaneDrag,
        Max,
    }

    public ControlScheme ControlScheme => m_ControlSchemes[(int)m_Controls];

    public eControlMethod Controls
    {
        get => m_Controls;
        set
        {
            m_Controls = value;
            // ControlScheme already reads the new value here, so it is the newly chosen scheme
            // that starts afresh.
            ControlScheme.Reset();
        }
    }

    public bool StopPlayerInput
    {
        get => m_StopPlayerInput;
        set
        {
            // What a held finger did while it was not heard must not fling the hero sideways now.
            if (m_StopPlayerInput && !value)
            {
                ControlScheme.Reset();
            }

            m_StopPlayerInput = value;
        }
    }

    public Vector3 Accelerometer => m_Accelerometer;

    public float TiltSensitivity
    {
        get => m_CurrentControlSettings.m_TiltSensitivity;
        set => m_CurrentControlSettings.m_TiltSensitivity = value;
    }

    /// <summary>
    /// Touches reach the scheme even while StopPlayerInput is set; only Steer is held back. That is
    /// why the setter resets the scheme when input is heard again.
    /// </summary>
    public void OnDown(ITouch touch) => ControlScheme.OnDown(touch);

    public void OnClick(ITouch touch) => ControlScheme.OnClick(touch);

    public void OnDragged(ITouch touch) => ControlScheme.OnDragged(touch);

    public void OnEnded(ITouch touch) => ControlScheme.OnDragEnded(touch);

    public override void UpdateControllerInput()
    {
        if (GameRunning)
        {
            base.UpdateControllerInput();
        }
        else
        {
            // Clears the last tilt, so that none is left over when he runs again.
            m_Accelerometer = Vector3.Zero;
        }
    }

    /// <summary>Answers the sideways position to take. Steering into a wall is deadly.</summary>
    public float UpdateSideMotion(float fromX, float toX)
    {
        // Without a sideways move there is no direction to cast in, and standing beside a wall
        // does not kill.
        if (fromX == toX)
        {
            return toX;
        }

        ZimbleControlSettings settings = m_CurrentControlSettings;
        float side = Maths.Sign(toX - fromX);
        Vector3 origin = m_ModelPosition.Position + settings.m_LaneChangePosition;
        Vector3 direction = m_ModelRotation.Rotation.Rotate(Vector3.UnitX * side);
        // The cast reaches beyond the target by m_LaneChangeLength: from 1 to 1.5 with a length of
        // 0.2 it covers 0.7, so a wall just past the target counts as well.
        float length = MathF.Abs(toX - fromX) + settings.m_LaneChangeLength;
        if (!Physics.SphereCast(origin, settings.m_LaneChangeRadius, direction, length, HeroLayers.Walls, out CastHit wall))
        {
            return toX;
        }

        m_RaycastHit = wall;
        ControlScheme.Reset();
        KillPlayer(ePlayerDeaths.Generic);
        return wall.Point.X + side * (settings.m_LaneChangeRadius + settings.m_LaneChangeLength);
    }

    public float ForceUpdateSideMotion(float fromX, float toX) => UpdateSideMotion(fromX, toX);

    public static void SetSwipes(bool active)
    {
        if (SwipeInterpreter.Instance != null)
        {
            SwipeInterpreter.Instance.SwipeActive = active;
        }
    }

    private void Steer()
    {
        // A wall beside the finish must not take back a level that this very step has won.
        if (!m_StopPlayerInput && m_State != eState.Finish)
        {
            // Changes X alone; Z belongs to AdvanceCharacter. UpdatePositions carries the result
            // to the rig later in the same sub-step.
            m_CurrentLanePosition.X = UpdateSideMotion(CurrentLane, ControlScheme.Update(CurrentLane, invert: false));
        }
    }

    private void CreateControlSchemes()
    {
        m_Keyboard = new KeyboardSteering(this);
        // Same order as eControlMethod, from Tilt to LaneDrag. A new scheme needs its enum value
        // at the same position, before Max.
        m_ControlSchemes =
        [
            new TiltControlScheme(this),
            new DragControlScheme(this),
            new DragOneToOneControlScheme(this),
            new TapControlScheme(this),
            new LaneControlScheme(this),
        ];
    }

    /// <summary>
    /// Called once, from OnStart; a second call would deliver each touch twice.
    /// </summary>
    private void ListenToTouches()
    {
        InputManager.OnDown += OnDown;
        InputManager.OnClick += OnClick;
        InputManager.OnDragged += OnDragged;
        InputManager.OnEnded += OnEnded;
    }

    /// <summary>
    /// Must mirror ListenToTouches handler for handler, or InputManager would go on calling a
    /// destroyed hero. Removing one that was not added does nothing.
    /// </summary>
    private void StopListeningToTouches()
    {
        InputManager.OnDown -= OnDown;
        InputManager.OnClick -= OnClick;
        InputManager.OnDragged -= OnDragged;
        InputManager.OnEnded -= OnEnded;
    }
}
