/*
 * Moves an object along its local X in hops timed by the looping clip that plays on it.
 * ResetObject measures the row, picks a clip and puts the object at its starting place;
 * BounceStart and BounceStop then let OnFrame run or hold it. OnFrame reads the clip's time, and
 * when that wraps round, EndHop counts the hop, turns at the ends and draws the next clip.
 */
namespace Zimbler.Level;

/// <summary>Hops to and fro across a row, once in each round of a looping clip. Its left is the hero's right.</summary>
public sealed class BouncingEnemy : Component
{
    public FloatRange m_XBounds;
    public Curve m_XCurve = Curve.Linear(0, 0, 1, 1);

    /// <summary>Hops from one end to the other.</summary>
    public int m_BounceCount = 1;
    public bool m_StartLeft = true;
    public int m_StartBounce;

    /// <summary>It hops once on the spot at each end.</summary>
    public bool m_ReturnWait;
    public string[] m_LeftAnimation = [];
    public string[] m_RightAnimation = [];

    /// <summary>
    /// Taken at the first reset only: later resets find the object already moved, and measuring
    /// again would shift the whole row.
    /// </summary>
    private float? m_CentreX;
    private float m_BounceDistance;
    private float m_BounceTime = 1;
    private float m_BounceTimer;
    private int m_BounceCounter;
    private bool m_MoveLeft = true;
    private ClipPlayer? m_Animation;
    private ClipState? m_AnimationState;
    private bool m_StopMovement;
    private bool m_Update;
    private bool m_FirstRun = true;

    private int Step => m_MoveLeft ? 1 : -1;

    private bool IsAtEnd => m_MoveLeft ? m_BounceCounter >= m_BounceCount : m_BounceCounter <= 0;

    /// <summary>The clips that an author can choose from.</summary>
    public List<string> RestrictAnimationName() => [.. GetComponentInChildren<ClipPlayer>(includeInactive: true)?.Clips.Select(clip => clip.Name) ?? []];

    [Callable]
    public void ResetObject()
    {
        m_CentreX ??= Transform.LocalPosition.X;
        (m_MoveLeft, m_StopMovement, m_FirstRun) = (m_StartLeft, false, true);
        // With bounds of -3 and 3 and two bounces a hop is 3 wide, and counts 0, 1 and 2 stand 3
        // below the centre, on it and 3 above it.
        m_BounceDistance = (MathF.Abs(m_XBounds.Min) + m_XBounds.Max) / m_BounceCount;
        m_Animation = GetComponentInChildren<ClipPlayer>(includeInactive: true);
        Animate();
        if (m_AnimationState == null)
        {
            Enabled = false;
            return;
        }

        m_BounceCounter = Maths.Clamp(m_StartBounce, 0, m_BounceCount);
        StandAt(m_BounceCounter);
    }

    public void SetAnimation(string[] clips)
    {
        m_AnimationState = m_Animation != null && clips.Length > 0 ? m_Animation[clips[Chance.Range(0, clips.Length)]] : null;
        if (m_AnimationState != null)
        {
            m_BounceTime = m_AnimationState.Length;
            m_Animation!.Play(m_AnimationState.Name);
        }
    }

    [Callable]
    public void BounceStart()
    {
        // One that has just been dropped was not there when its row was reset.
        if (m_CentreX == null)
        {
            ResetObject();
        }

        m_Update = true;
        Animate();
    }

    [Callable]
    public void BounceStop() => m_Update = false;

    protected override void OnFrame()
    {
        if (!m_Update || m_AnimationState is not { Enabled: true })
        {
            return;
        }

        float before = m_BounceTimer;
        m_BounceTimer = m_AnimationState.Time % m_BounceTime;
        // A smaller remainder than in the last frame means that the clip has begun a new round.
        // After a reset the old timer may still be larger, so m_FirstRun keeps that from counting
        // as a hop.
        if (before > m_BounceTimer && !m_FirstRun)
        {
            m_BounceTimer = 0f;
            EndHop();
        }

        StandAt(m_BounceCounter + (m_StopMovement || IsAtEnd ? 0f : Step * m_XCurve.Evaluate(m_BounceTimer / m_BounceTime)));
        m_FirstRun = false;
    }

    private void EndHop()
    {
        m_BounceCounter += IsAtEnd ? 0 : Step;
        if (IsAtEnd)
        {
            // With m_ReturnWait the first arrival sets m_StopMovement and keeps the direction; the
            // round on the spot then comes here again, clears it and turns. Without it the turn is
            // made at once.
            m_StopMovement = m_ReturnWait && !m_StopMovement;
            m_MoveLeft = m_StopMovement ? m_MoveLeft : !m_MoveLeft;
        }

        Animate();
    }

    private void Animate() => SetAnimation(m_MoveLeft ? m_LeftAnimation : m_RightAnimation);

    private void StandAt(float hops) =>
        Transform.LocalPosition = Transform.LocalPosition.WithX(m_CentreX!.Value - MathF.Abs(m_XBounds.Min) + m_BounceDistance * hops);
}
