namespace Zimbler.Presentation;

/// <summary>Moves its object within its parent.</summary>
public sealed class TweenPosition : TweenBase
{
    [Authored] private Vector3 m_StartPosition;
    [Authored] private Vector3 m_EndPosition;

    public Vector3 StartPosition { get => m_StartPosition; set => m_StartPosition = value; }

    public Vector3 EndPosition { get => m_EndPosition; set => m_EndPosition = value; }

    protected override void UpdateTween(float curvePos) => Transform.LocalPosition = Maths.LerpUnclamped(m_StartPosition, m_EndPosition, curvePos);
}
