namespace Zimbler.Hub;

/// <summary>The ship's camera in the player's hand: a drag pans and coasts, a pinch or the wheel zooms. The ship stands at z = 0.</summary>
public sealed partial class ShipTouchControls : Component
{
    /// <summary>An ease never quite arrives: less than this in a frame counts as rest.</summary>
    private const float RestingStep = 0.002f;

    [Authored] private float m_MinZoom;
    [Authored] private float m_MaxZoom;
    [Authored] private float m_MinPanX;
    [Authored] private float m_MaxPanX;
    [Authored] private float m_MinPanY;
    [Authored] private float m_MaxPanY;

    /// <summary>Pixels before a press pans, and the speed up to which a coasting camera counts as slow.</summary>
    [Authored] private float m_DragThreshold;

    /// <summary>How much speed a held camera forgets in a frame.</summary>
    [Authored] private float m_Drag;
    [Authored] private float m_DragDecceleration;

    /// <summary>The smoothing time of the way back inside the limits.</summary>
    [Authored] private float m_ElasticStrength;
    [Authored] private float m_ElasticZoomDistance;

    /// <summary>How far beyond its limits the camera can be pulled.</summary>
    [Authored] private float m_ElasticAttenuationDistance;

    private Camera _camera = null!;
    private Vector3 _targetPosition;
    private Vector3 _momentum;

    public bool AllowCameraMovement { get; set; } = true;

    /// <summary>The middle of the sideways limits: the ship, or the guests on one side.</summary>
    public float PanXOffset { get; set; }

    public bool Stop { get; private set; }

    public float MinPanX => m_MinPanX + PanXOffset;

    public float MaxPanX => m_MaxPanX + PanXOffset;

    public float MaxPanY => m_MaxPanY + (Hub.TotalUnlockedRooms * ShipHubController.m_ROOM_HEIGHT);

    public bool IsDragging => _momentum.Length() > m_DragThreshold;

    private static ShipHubController Hub => ShipHubController.Instance;

    public void SetPosition(Vector3 position)
    {
        Transform.Position = _targetPosition = position;
        _momentum = Vector3.Zero;
        ForgetGesture();
    }

    // The camera is off when the ship is made, and may be placed before it first comes on.
    protected override void OnPrepare()
    {
        _camera = GetComponent<Camera>()!;
        SetPosition(new Vector3(0f, m_MinPanY, -m_MaxZoom));
    }

    protected override void OnFrame()
    {
        if (!AllowCameraMovement)
        {
            ForgetGesture();
            return;
        }

        ReadTouches();
        if (_touchDatas.Count > 0)
        {
            FollowTouches();
        }
        else
        {
            Coast(Time.SmoothDeltaTime);
            FollowWheel();
        }

        float slack = m_ElasticAttenuationDistance;
        _targetPosition = new Vector3(
            Maths.Clamp(_targetPosition.X, MinPanX - slack, MaxPanX + slack),
            Maths.Clamp(_targetPosition.Y, m_MinPanY - slack, MaxPanY + slack),
            Maths.Clamp(_targetPosition.Z, -m_MaxZoom, -m_MinZoom - m_ElasticZoomDistance));
        Vector3 step = _targetPosition - Transform.Position;
        Transform.Position = _targetPosition;
        Stop = step.Length() < RestingStep && !_dragging;
        if (_touchDatas.Count > 0 && Time.SmoothDeltaTime > 0f)
        {
            Vector3 velocity = step / Time.SmoothDeltaTime;
            _momentum = velocity.LengthSquared() > _momentum.LengthSquared() ? velocity : Maths.MoveTowards(_momentum, velocity, m_Drag);
        }
    }

    private static void EaseInto(float min, float max, ref float value, ref float velocity, float smoothTime)
    {
        if (value < min || value > max)
        {
            value = Maths.SmoothDamp(value, value < min ? min : max, ref velocity, smoothTime, Time.DeltaTime);
        }
    }

    private void Coast(float seconds)
    {
        _prevTouchIDs.Clear();
        _dragging = false;
        _targetPosition += _momentum * seconds;
        _momentum = Maths.MoveTowards(_momentum, Vector3.Zero, m_DragDecceleration * seconds);
        EaseInto(-m_MaxZoom, -m_MinZoom, ref _targetPosition.Z, ref _momentum.Z, m_ElasticStrength);

        // From afar the ship stands in the middle.
        float nearness = Maths.InverseLerp(-m_MaxZoom, -m_MinZoom, _targetPosition.Z);
        EaseInto((nearness * m_MinPanX) + PanXOffset, (nearness * m_MaxPanX) + PanXOffset, ref _targetPosition.X, ref _momentum.X, m_ElasticStrength);
        EaseInto(m_MinPanY, MaxPanY, ref _targetPosition.Y, ref _momentum.Y, m_ElasticStrength / _camera.Aspect);
    }
}
