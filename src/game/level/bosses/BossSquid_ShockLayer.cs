namespace Zimbler.Level;

/// <summary>Blends in an animator's layer "Shock" as the hero nears a boss's weak points.</summary>
public sealed class BossSquid_ShockLayer : Component
{
    public Animator? m_Animator;
    public Transform?[] m_WeakPoints = [];
    public float m_MaxDistance;

    /// <summary>The layer's weight, from 0 at the greatest distance to 1 at a weak point.</summary>
    public Curve m_DistanceWeighting = new();

    private int m_LayerID = -1;

    protected override void OnCreate() => m_LayerID = m_Animator != null ? m_Animator.GetLayerIndex("Shock") : -1;

    protected override void OnFrame()
    {
        if (m_LayerID < 0 || m_WeakPoints.Length == 0 || PlayerController.Instance == null)
        {
            return;
        }

        float nearest = m_MaxDistance;
        foreach (Transform? point in m_WeakPoints)
        {
            if (point != null)
            {
                nearest = MathF.Min(nearest, Vector3.Distance(point.Position, PlayerController.Instance.TransformRoot.Position));
            }
        }

        m_Animator!.SetLayerWeight(m_LayerID, m_DistanceWeighting.Evaluate(Maths.InverseLerp(m_MaxDistance, 0, nearest)));
    }
}
