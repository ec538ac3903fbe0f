/*
 * Turns fingers and the mouse wheel into a target position, which OnFrame then clamps and gives to
 * the camera. ReadTouches lists the fingers that are down. While there are some, FollowTouches
 * measures them against the state that BeginGesture stored when this set came down. With none,
 * Coast empties the previous ids and FollowWheel eases the zoom.
 */
namespace Zimbler.Hub;

public sealed partial class ShipTouchControls
{
    private const float ZoomPerNotch = 1.25f;
    private const float WheelEaseRate = 14f;
    private const float WheelArrivedWithin = 0.05f;

    private readonly List<TouchData> _touchDatas = new(16);
    /// <summary>
    /// The fingers of the running gesture. While it is empty, the next touch begins a new one.
    /// </summary>
    private readonly List<int> _prevTouchIDs = new(16);

    /// <summary>
    /// This and the next three hold the start of the gesture, not the last frame, so a move is
    /// measured as a whole.
    /// </summary>
    private Vector2 _lastTouchPosition;
    private Vector3 _lastTransformPosition;
    private Vector3 _lastPlanePosition;
    private float _lastDistance;
    private bool _dragging;

    /// <summary>The distance that the wheel is easing to.</summary>
    private float? _wheelDistance;

    /// <summary>The wheel counts as a finger while it eases.</summary>
    public bool HasReleasedFinger => _touchDatas.Count == 0 && _wheelDistance == null;

    /// <summary>Such a touch is no click, however short its way was.</summary>
    public bool HasPanned(ITouch touch) => _dragging || (touch as InputManager.Touch)?.delta.Length() > m_DragThreshold;

    private void ForgetGesture()
    {
        _touchDatas.Clear();
        _prevTouchIDs.Clear();
        (_dragging, _wheelDistance) = (false, null);
    }

    private void ReadTouches()
    {
        _touchDatas.Clear();
        for (int i = 0; i < InputManager.touchCount; i++)
        {
            ITouch touch = InputManager.GetTouch(i)!;
            _touchDatas.Add(new TouchData(touch.position, touch.fingerId));
        }
    }

    private void FollowTouches()
    {
        InterruptTransition();
        _wheelDistance = null;
        (Vector2 middle, float spread) = (Vector2.Zero, 0f);

        // Who presses again at once has the same finger down in two frames on end.
        bool sameGesture = _touchDatas.Count == _prevTouchIDs.Count && !InputManager.TouchBegan;
        for (int i = 0; i < _touchDatas.Count; i++)
        {
            middle += _touchDatas[i]._position / _touchDatas.Count;
            sameGesture = sameGesture && _touchDatas[i]._id == _prevTouchIDs[i];
            for (int other = 0; other < i; other++)
            {
                spread = MathF.Max(spread, Vector2.Distance(_touchDatas[i]._position, _touchDatas[other]._position));
            }
        }

        // Another set of fingers shifts the middle and the spread at once. Storing them anew, with
        // the target left alone, keeps the camera from jumping.
        if (!sameGesture)
        {
            BeginGesture(middle, spread);
            return;
        }

        _dragging |= Vector2.Distance(middle, _lastTouchPosition) > m_DragThreshold;
        if (_dragging)
        {
            _targetPosition = (_lastTransformPosition + _lastPlanePosition - OffsetOnShip(middle)).WithZ(_targetPosition.Z);
        }

        // One finger has a spread of 0 and can't zoom. From z = -20, a spread that grows from 100
        // to 200 gives z = -10.
        if (spread > 0f && _lastDistance > 0f)
        {
            _targetPosition.Z = _lastTransformPosition.Z * _lastDistance / spread;
        }
    }

    private void BeginGesture(Vector2 middle, float spread)
    {
        _prevTouchIDs.Clear();
        foreach (TouchData touch in _touchDatas)
        {
            _prevTouchIDs.Add(touch._id);
        }

        (_lastTouchPosition, _lastDistance, _dragging) = (middle, spread, _touchDatas.Count > 1);
        (_lastTransformPosition, _lastPlanePosition) = (Transform.Position, OffsetOnShip(middle));
    }

    /// <summary>From the point of the ship before the camera to the one under a pixel.</summary>
    private Vector3 OffsetOnShip(Vector2 pixel)
    {
        // The ray is stretched until it meets z = 0: from z = -20, one that goes 1 sideways for 2
        // forward ends 10 to the side.
        Vector3 direction = _camera.ScreenPointToRay(pixel).Direction;
        return (direction * MathF.Abs(Transform.Position.Z) / direction.Z).WithZ(0f);
    }

    private void FollowWheel()
    {
        // Over a panel the wheel is the panel's.
        if (Input.Wheel != 0f && Canvas.ReceiverAt(Input.MousePosition)?.GetComponent<InputManager>() != null)
        {
            InterruptTransition();
            // Notches add up during an ease: one takes 20 to 16, the next to 12.8. The limits
            // match the clamp in OnFrame, as a distance beyond them would never be reached and the
            // wheel would go on counting as a finger.
            _wheelDistance = Maths.Clamp(
                (_wheelDistance ?? -_targetPosition.Z) * MathF.Pow(ZoomPerNotch, -Input.Wheel), m_MinZoom + m_ElasticZoomDistance, m_MaxZoom);
        }

        if (_wheelDistance is { } distance)
        {
            _targetPosition.Z = Maths.Lerp(-distance, _targetPosition.Z, MathF.Exp(-WheelEaseRate * Time.DeltaTime));
            if (MathF.Abs(_targetPosition.Z + distance) < WheelArrivedWithin)
            {
                (_targetPosition.Z, _wheelDistance) = (-distance, null);
            }
        }
    }

    private readonly record struct TouchData(Vector2 _position, int _id);
}
