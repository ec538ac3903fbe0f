namespace Zimbler.Hub;

/// <summary>Takes away what stands on the globe where it would be seen from its edge.</summary>
public sealed class FadesEdgeOn : Component
{
    /// <summary>How squarely it must be seen, from 0 to 1, to show at all and to show in full.</summary>
    private const float Least = 0.35f, Enough = 0.5f;

    /// <summary>None: the object shrinks instead.</summary>
    [Authored] private CanvasGroup? m_Writing;

    protected override void OnEnable() => Camera.BeforeAnyDraws += Fade;

    protected override void OnDisable() => Camera.BeforeAnyDraws -= Fade;

    private void Fade(Camera camera)
    {
        Vector3 sight = (Transform.Position - camera.Transform.Position).Normalised();
        float shown = Maths.InverseLerp(Least, Enough, Vector3.Dot(sight, Transform.Forward));
        if (m_Writing != null)
        {
            m_Writing.Alpha = shown;
        }
        else
        {
            Transform.LocalScale = Vector3.One * shown;
        }
    }
}
