/*
 * Keeps track of the room that the camera is in and starts its moves. CheckRoomState enters and
 * leaves rooms when the camera rests, SetUpRoomsByDistance tells the rooms when it crosses the
 * near threshold, and CheckEventRoomPan takes a drag over to the guests. MoveCameraTo and
 * StartCameraTransition hand the moves to ShipTouchControls. The camera stands at negative Z, so a
 * greater Z is closer to the ship.
 */
namespace Zimbler.Hub;

// Which room the camera is in, and its moves from one to another.
public sealed partial class ShipHubController
{
    private const float EventPanSeconds = 0.2f;

    /// <summary>Longer than the gap between two steps of a speech.</summary>
    private const float SpeechOverAfter = 0.4f;

    [Authored] private Camera m_ShipCamera = null!;
    [Authored] private AudioPoolClip? m_CameraTransitionAudio;
    [Authored] private LayerMask m_InnerLayer;
    [Authored] private LayerMask m_OuterLayer;
    [Authored] private float m_ZoomSpeedMultiplier = 20f;
    [Authored] private float m_MachineInteractionThreshold = 30f;
    [Authored] private float m_ZoomPopThreshold = 5f;
    [Authored] private ZoomDistance[] m_ZoomLevels = [];

    private ShipTouchControls m_TouchControls = null!;
    /// <summary>
    /// The room last selected. ShowAllRooms leaves it in place, so PopToHoveredRoom can go back to
    /// it from the view of the whole ship.
    /// </summary>
    private ShipRoomBase? m_CurrentHoveredRoom;
    /// <summary>
    /// The side of the threshold that the rooms were last told of. As it starts true, a camera that
    /// begins close tells them nothing.
    /// </summary>
    private bool m_ZoomedInOnShip = true;
    /// <summary>
    /// True while the camera crosses between ship and guests; it keeps CheckEventRoomPan from
    /// starting another crossing at the same edge.
    /// </summary>
    private bool m_PanXOffsetChanged;

    public enum CameraState { ShipView, RoomView, CharacterView }

    public enum ZoomLevels { CinematicZoomDistance, CinematicOpenShotDistance, CinematicFullZoomDistance }

    public Camera ShipCamera => m_ShipCamera;

    public ShipTouchControls TouchControls => m_TouchControls;

    public bool IsOnScreen => m_ShipCamera.SceneObject.ActiveInHierarchy;

    public float ZoomSpeedMultiplier => m_ZoomSpeedMultiplier;

    public CameraState CurrentCameraState { get; private set; }

    /// <summary>Whether the camera enters and leaves rooms by itself when it comes to rest.</summary>
    public bool CanSetRoom { get; set; }

    public LayerMask CurrentLayer => IsClose ? m_InnerLayer : m_OuterLayer;

    /// <summary>
    /// With thresholds of 30 and 5 the camera is zoomed in above -25 and zoomed out below -35. In
    /// the gap between it is neither, so small movements around -30 do not flip between room and
    /// ship.
    /// </summary>
    public bool ZoomedIn => CameraPosition.Z > m_ZoomPopThreshold - m_MachineInteractionThreshold;

    public bool ZoomedOut => CameraPosition.Z < -m_MachineInteractionThreshold - m_ZoomPopThreshold;

    /// <summary>The closed room in the middle of the picture, once the camera is let go and slow.</summary>
    public ShipRoomBase? HoveredRoom => m_TouchControls is { HasReleasedFinger: true, IsDragging: false }
        && Physics.Raycast(CameraPosition, m_ShipCamera.Transform.Forward, RayLength, m_OuterLayer, out CastHit hit)
            ? hit.Collider.GetComponent<ShipRoomBase>()
            : null;

    public ShipRoomBase? SelectedRoom => CurrentCameraState == CameraState.ShipView ? null : Rooms.FirstOrDefault(room => room.Focused);

    public ShipRoomBase? ArroundRoom => Rooms.MinBy(room => Vector3.DistanceSquared(room.Transform.Position, CameraPosition));

    private Vector3 CameraPosition => m_ShipCamera.Transform.Position;

    private bool IsClose => CameraPosition.Z > -m_MachineInteractionThreshold;

    /// <summary>
    /// Answers -1 when no distance is authored for the level.
    /// </summary>
    public int GetZoomLevel(ZoomLevels level) => Array.Find(m_ZoomLevels, zoom => zoom.m_ZoomLevel == level)?.m_ZoomAmount ?? -1;

    /// <summary>
    /// Movement is allowed again only on arrival. A null room does nothing.
    /// </summary>
    public void PopToRoom(ShipRoomBase? room) => room?.FocusOnRoom(-1f, 0f, false, true, RoomOffsets.Centre, AllowCameraMovement);

    public void PopToHoveredRoom() => PopToRoom(m_CurrentHoveredRoom);

    public void SelectRoom(ShipRoomBase room)
    {
        s_Log.Write("Selecting {0}", room.Name);
        foreach (ShipRoomBase other in Rooms.Where(other => other != room))
        {
            other.SetRoomState(ShipRoomBase.eRoomState.Hidden);
        }

        room.SetRoomState(ShipRoomBase.eRoomState.Focused);
        Hover(room);
        CurrentCameraState = CameraState.RoomView;
    }

    public void ShowAllRooms()
    {
        foreach (ShipRoomBase room in Rooms)
        {
            room.SetRoomState(ShipRoomBase.eRoomState.ShipView);
        }

        CurrentCameraState = CameraState.ShipView;
    }

    public void SetCameraState(CameraState state)
    {
        CurrentCameraState = state;
        // Nothing here allows movement again when the state changes back; the return through
        // PopToRoom does so on arrival.
        if (state == CameraState.CharacterView)
        {
            PreventCameraMovement();
        }
    }

    /// <summary>Leaves a figure's close-up for its room when the speech is over, unless the speech has done so itself.</summary>
    public void ReturnToRoomAfterSpeech() => StartRoutine(WaitForSpeech());

    public void SetCameraPosition(Vector3 position) => m_TouchControls.SetPosition(position);

    /// <summary>
    /// Both go together: with CanSetRoom left on, CheckRoomState could still send a held camera
    /// into another room.
    /// </summary>
    public void PreventCameraMovement() => m_TouchControls.AllowCameraMovement = CanSetRoom = false;

    public void AllowCameraMovement() => m_TouchControls.AllowCameraMovement = CanSetRoom = true;

    public void ZoomedInRoom(ShipRoomBase room) => room.ZoomedInSetup();

    public void ZoomedOutRoom(ShipRoomBase room) => room.ZoomedOutSetup();

    /// <summary>A move that is replaced, or asked for while the camera is off, never calls back.</summary>
    public void StartCameraTransition(Vector3 start, Vector3 end, float duration, bool useZoomCurve, Action? callback)
    {
        // Only a move longer than the clip gets the sound. Without a clip the comparison with null
        // is false, so nothing plays.
        if (IsOnScreen && duration > m_CameraTransitionAudio?.Length)
        {
            m_CameraTransitionAudio.PlayClip();
        }

        m_TouchControls.StartTransition(start, end, duration, useZoomCurve, callback);
    }

    /// <summary>From where the camera is. With a negative duration it goes at the given speed, or at its usual one.</summary>
    public void MoveCameraTo(Vector3 target, float duration, bool useZoomCurve, Action? callback, float? speed = null)
    {
        // At the usual speed of 20, a distance of 40 takes 2 seconds. A duration of 0 is kept as
        // it is.
        duration = duration < 0f ? Vector3.Distance(CameraPosition, target) / (speed ?? m_ZoomSpeedMultiplier) : duration;
        StartCameraTransition(CameraPosition, target, duration, useZoomCurve, callback);
    }

    /// <summary>For a scene that must go on: also when the move is refused or replaced it calls back, once, with the camera at rest.</summary>
    public void MoveCameraThen(Vector3 target, float duration, Action callback)
    {
        Action? waiting = callback;
        // GoOn is registered twice, for the arrival and for the camera at rest; the first to come
        // uses up the callback. The move has to be asked for before the watch starts, or the watch
        // could find the camera still at rest and go on too early.
        MoveCameraTo(target, duration, false, GoOn);
        WhenCameraRests(GoOn);

        void GoOn() => OneShot.Run(ref waiting);
    }

    public void WhenCameraRests(Action callback)
    {
        StartRoutine(Watch());

        IEnumerator<Wait> Watch()
        {
            yield return Wait.Until(() => !m_TouchControls.IsInTransition);
            callback();
        }
    }

    /// <summary>
    /// A dropped move never reaches the callback in PanAcrossTo, so the flag has to be cleared
    /// here, or no further crossing could start.
    /// </summary>
    internal void OnTransitionDropped() => m_PanXOffsetChanged = false;

    private void Hover(ShipRoomBase room) => (m_CurrentHoveredRoom, m_TouchControls.PanXOffset) = (room, room.Transform.Position.X);

    private IEnumerator<Wait> WaitForSpeech()
    {
        // Adds up quiet time and falls back to 0 at the first frame that is not quiet, so a pause
        // of 0.3 seconds between two steps does not end the close-up. The loop also ends when
        // something else changes the camera state.
        for (float quiet = 0f; CurrentCameraState == CameraState.CharacterView; quiet = IsQuiet ? quiet + Time.DeltaTime : 0f)
        {
            if (quiet > SpeechOverAfter)
            {
                PopToHoveredRoom();
            }

            yield return Wait.NextFrame;
        }
    }

    private void SetUpRoomsByDistance()
    {
        // Acts only on a crossing of the threshold, so the rooms are set up once for each change
        // and not on every call.
        if (IsClose == m_ZoomedInOnShip)
        {
            return;
        }

        m_ZoomedInOnShip = IsClose;
        foreach (ShipRoomBase room in Rooms)
        {
            if (m_ZoomedInOnShip)
            {
                ZoomedInRoom(room);
            }
            else
            {
                ZoomedOutRoom(room);
            }
        }
    }

    private void CheckRoomState()
    {
        // Waits until the camera has stopped, and leaves it alone while a scene has taken
        // CanSetRoom away.
        if (!m_TouchControls.Stop || !CanSetRoom)
        {
            return;
        }

        switch (CurrentCameraState)
        {
            case CameraState.ShipView when ZoomedIn:
                PopToRoom(HoveredRoom);
                break;
            // Stands before the zoom-out, so a camera over a neighbouring room goes there even if
            // it is also far enough out to show the whole ship.
            case CameraState.RoomView when HoveredRoom is { } room && room != m_CurrentHoveredRoom:
                PopToRoom(room);
                break;
            case CameraState.RoomView when ZoomedOut:
                ShowAllRooms();
                break;
        }
    }

    /// <summary>A drag past the edge goes over to the guests on that side, or from them back to the ship.</summary>
    private void CheckEventRoomPan()
    {
        Vector3 target = CameraPosition;
        int side = target.X >= m_TouchControls.MaxPanX ? 1 : target.X <= m_TouchControls.MinPanX ? -1 : 0;
        if (side == 0 || m_PanXOffsetChanged || !m_TouchControls.AllowCameraMovement)
        {
            return;
        }

        // An offset on the opposite side means that the camera is with the guests: at -50,
        // reaching the right edge gives -50 * 1, below 0, and leads back to the ship at X 0.
        if (m_TouchControls.PanXOffset * side < 0f)
        {
            PanAcrossTo(target.WithX(0f));
        }
        else if (GuestNodesOn(side) is [.., var last] nodes)
        {
            // The pattern above has matched at least one node, so MinBy has something to choose
            // from. With nodes at heights 4 and 12 and the camera at 10, it takes 12.
            float height = nodes.MinBy(node => MathF.Abs(node.Y - CameraPosition.Y)).Y;
            // X comes from the last node and the height from the nearest one. A height of 0 or
            // less keeps the camera's own.
            PanAcrossTo(new Vector3(last.X, height > 0f ? height : target.Y, target.Z));
        }
    }

    /// <summary>
    /// The order follows the nodes' places among their siblings, not their distance, and decides
    /// which one counts as last.
    /// </summary>
    private Vector3[] GuestNodesOn(int side) => m_ActiveEventRooms.Count == 0 ? [] :
    [
        .. m_ActiveEventRooms.Where(room => room.Unlocked).Select(room => room.PositionNode).OfType<Transform>()
            .OrderBy(node => node.SiblingIndex).Select(node => node.Position).Where(place => place.X * side > 0f),
    ];

    private void PanAcrossTo(Vector3 target)
    {
        m_TouchControls.PanXOffset = target.X;
        MoveCameraTo(target, EventPanSeconds, false, () => m_PanXOffsetChanged = false);
        // Set after the move is asked for, so that clearing the flag for a move replaced by this
        // one cannot undo it.
        m_PanXOffsetChanged = true;
    }

    public sealed class ZoomDistance
    {
        public ZoomLevels m_ZoomLevel;
        public int m_ZoomAmount;
    }
}
