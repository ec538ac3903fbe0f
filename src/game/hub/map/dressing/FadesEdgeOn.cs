namespace Zimbler.Hub;

/// <summary>Fades what is written on the globe where it would be seen from its edge.</summary>
public sealed class FadesEdgeOn : Component
{
    /// <summary>How squarely it must be seen, from 0 to 1, to show at all and to show in full.</summary>
    private const float Least = 0.25f, Enough = 0.45f;

    [Authored] private CanvasGroup m_Writing = null!;

    protected override void OnEnable() => Camera.BeforeAnyDraws += Fade;

    protected override void OnDisable() => Camera.BeforeAnyDraws -= Fade;

    private void Fade(Camera camera)
    {
        Vector3 sight = (Transform.Position - camera.Transform.Position).Normalised();
        m_Writing.Alpha = Maths.InverseLerp(Least, Enough, Vector3.Dot(sight, Transform.Forward));
    }
}
