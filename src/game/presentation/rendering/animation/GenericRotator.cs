namespace Zimbler.Presentation;

/// <summary>Swings its object about an axis, around the angles with which it starts.</summary>
public sealed class GenericRotator : CurveLoop
{
    [Authored] private float _minAngle;
    [Authored] private float _maxAngle;
    [Authored] private float _rotationTime;
    [Authored] private Curve? _rotationCurve;

    private Vector3 _rotationRoot;

    protected override void OnStart() => _rotationRoot = Transform.LocalEulerAngles;

    protected override void OnFrame() =>
        Transform.LocalEulerAngles = _rotationRoot + Advance(_rotationCurve, _rotationTime, _minAngle, _maxAngle);
}
