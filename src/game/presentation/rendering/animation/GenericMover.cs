namespace Zimbler.Presentation;

/// <summary>Moves its object to and fro along an axis, around the place where it starts.</summary>
public sealed class GenericMover : CurveLoop
{
    [Authored] private float _lowerDistance;
    [Authored] private float _upperDistance;
    [Authored] private float _movementTime;
    [Authored] private Curve? _movementCurve;

    private Vector3 _positionRoot;

    protected override void OnStart() => _positionRoot = Transform.LocalPosition;

    protected override void OnFrame() =>
        Transform.LocalPosition = _positionRoot + Advance(_movementCurve, _movementTime, _lowerDistance, _upperDistance);
}
