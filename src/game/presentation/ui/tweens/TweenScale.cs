/*
 * Blends the local scale without clamping, so with 0 and 1 as the ends a curve value of 1.1 swells
 * the object to 1.1 before it settles.
 */
namespace Zimbler.Presentation;

/// <summary>Grows or shrinks its object.</summary>
public sealed class TweenScale : TweenBase
{
    [Authored] private Vector3 m_StartScale;
    [Authored] private Vector3 m_EndScale = Vector3.One;

    public Vector3 StartScale { get => m_StartScale; set => m_StartScale = value; }

    public Vector3 EndScale { get => m_EndScale; set => m_EndScale = value; }

    protected override void UpdateTween(float curvePos) => Transform.LocalScale = Maths.LerpUnclamped(m_StartScale, m_EndScale, curvePos);
}
