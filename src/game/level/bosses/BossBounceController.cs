namespace Zimbler.Level;

/// <summary>
/// The pivot of a bouncing boss. Each time its clip plays it turns from one point to the next, and swings round the boss who
/// hangs ahead of it. After the last it gives way to the next part of the fight.
/// </summary>
public sealed class BossBounceController : Component
{
    /// <summary>Plays one bounce, the first of them by itself.</summary>
    public ClipPlayer m_Animation = null!;
    public Transform[] m_BouncePoints = [];
    public SceneObject? m_NextScene;

    /// <summary>The point that this bounce began at.</summary>
    private int m_Current;

    /// <summary>Where this bounce ends.</summary>
    public Vector3 Landing => m_BouncePoints[Math.Min(m_Current + 1, m_BouncePoints.Length - 1)].Position;

    protected override void OnFrame()
    {
        bool landed = !m_Animation.IsPlaying;
        m_Current += landed ? 1 : 0;
        if (m_Current >= m_BouncePoints.Length - 1)
        {
            HandOver();
            return;
        }

        if (landed)
        {
            m_Animation.Play();
        }

        float time = m_Animation.MainState is { } bounce ? Maths.InverseLerp(0, bounce.Length, bounce.Time) : 0;
        Transform.Rotation = Rotations.Lerp(Towards(m_Current), Towards(m_Current + 1), time * time * (3 - 2 * time));
    }

    private Quaternion Towards(int point) => Rotations.Look(m_BouncePoints[point].Position - Transform.Position);

    private void HandOver()
    {
        SceneObject.SetActive(false);
        if (m_NextScene != null)
        {
            m_NextScene.SetActive(true);
        }
    }
}
