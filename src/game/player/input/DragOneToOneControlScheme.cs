namespace Zimbler.Player;

/// <summary>The game's own steering: the finger's travel moves a target, and the hero eases after it until the finger lifts.</summary>
public sealed class DragOneToOneControlScheme : ControlScheme
{
    /// <summary>How far the target moves for a drag across the whole window.</summary>
    public const float _moveScalar = 65f;

    private const float _minAcceleration = 0.01f;
    private const float _maxAcceleration = 8f;

    private float _acceleration = 2.6f;
    private float _normalDragX;
    private float _previousNormalDragX;
    private int _tiltFingerID = Input.NoPointer;
    private bool _dragStart;
    private float _maxDrag;

    public DragOneToOneControlScheme(PlayerController controller)
        : base(controller) =>
        DebugMovementSwitchUI.AddVariable(
            0, "Drag Acceleration", _acceleration, _minAcceleration, _maxAcceleration, value => _acceleration = value, 0.1f);

    public bool CurrentlyDragging => _tiltFingerID != Input.NoPointer;

    public void StopDragging() => _tiltFingerID = Input.NoPointer;

    public override void Reset() => StopDragging();

    public override float Update(float current, bool invert)
    {
        if (!CurrentlyDragging)
        {
            return current;
        }

        if (_dragStart)
        {
            _dragStart = false;
            _maxDrag = current;
        }

        float travel = _normalDragX - _previousNormalDragX;
        _previousNormalDragX = _normalDragX;
        _maxDrag += (invert ? -travel : travel) * _moveScalar;
        return Maths.Lerp(current, _maxDrag, _acceleration * m_Controller.PlayerDeltaTime);
    }

    public override void OnDown(ITouch touch)
    {
        if (!CurrentlyDragging)
        {
            _tiltFingerID = touch.fingerId;
            _normalDragX = _previousNormalDragX = Across(touch);
            _dragStart = true;
        }
    }

    public override void OnDragged(ITouch touch)
    {
        // A finger that was down before the scheme listened is picked up where it is now.
        OnDown(touch);
        if (touch.fingerId == _tiltFingerID)
        {
            _normalDragX = Across(touch);

            // Where a held mouse goes in a pause must not fling the hero sideways when he runs on.
            _previousNormalDragX = Time.Scale > 0f ? _previousNormalDragX : _normalDragX;
        }
    }

    public override void OnDragEnded(ITouch touch)
    {
        if (touch.fingerId == _tiltFingerID)
        {
            StopDragging();
        }
    }

    private static float Across(ITouch touch) => touch.position.X / Screen.SafeArea.Width;
}
