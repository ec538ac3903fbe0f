namespace Zimbler.Player;

/// <summary>Slides sideways into the hero's lane, within a band.</summary>
public sealed class PlayerTrack : Component
{
    private const float Tick = 1f / 60f;

    /// <summary>The middle of the band.</summary>
    public Transform? m_RootTransform;
    public FloatRange m_XBounds;
    public float m_LerpTime = 0.1f;
    public bool m_FollowPlayer = true;

    [Callable]
    public void FollowPlayer() => m_FollowPlayer = true;

    /// <summary>It eases back to the middle.</summary>
    [Callable]
    public void UnFollowPlayer() => m_FollowPlayer = false;

    protected override void OnStart()
    {
        if (m_RootTransform == null)
        {
            Logger.Error("PlayerTrack: Root Transform is NULL", this);
            Enabled = false;
        }
    }

    protected override void OnFrame()
    {
        float middle = m_RootTransform!.Position.X;
        float wanted = m_FollowPlayer && PlayerController.Instance != null ? PlayerController.Instance.TransformRoot.Position.X : middle;
        float goal = Maths.Clamp(wanted, middle + m_XBounds.Min, middle + m_XBounds.Max);

        // It sets off from rest in every tick, so it is as quick at any frame rate.
        float rest = 0f;
        float gapLeft = MathF.Pow(Maths.SmoothDamp(1f, 0f, ref rest, m_LerpTime, Tick), Time.DeltaTime / Tick);
        Transform.Position = Transform.Position.WithX(Maths.Lerp(goal, Transform.Position.X, gapLeft));
    }
}
