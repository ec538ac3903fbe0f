namespace Zimbler.Level;

/// <summary>Someone who waits for the hero: turns to him, and when he is near calls out and tells the animator below to "Greet".</summary>
public sealed class Greeter : Component
{
    private const float TurnRate = 8f;

    /// <summary>He looks at a point behind the hero, so that the player sees a face to the last.</summary>
    private static readonly Vector3 s_TowardsPlayer = new(0f, 3f, -7f);

    [Authored] private float m_Distance = 30f;
    [Authored] private AudioPoolClip m_Call = new();

    /// <summary>Whether he also tilts up and down. One who stands only turns.</summary>
    [Authored] private bool m_Floats;

    private bool m_HasGreeted;

    protected override void OnFrame()
    {
        PlayerController? hero = PlayerController.Instance;
        if (hero == null || !hero.GameRunning)
        {
            return;
        }

        Vector3 toHero = hero.ModelPosition.Position - Transform.Position;
        Vector3 gaze = m_Floats ? toHero + s_TowardsPlayer : (toHero + s_TowardsPlayer).WithY(0f);
        Transform.Rotation = Rotations.Slerp(Transform.Rotation, Rotations.Look(gaze), 1f - MathF.Exp(-TurnRate * Time.DeltaTime));
        if (!m_HasGreeted && toHero.Z < 0f && toHero.Length() < m_Distance)
        {
            m_HasGreeted = true;
            m_Call.PlayClip();
            GetComponentInChildren<Animator>()?.SetTrigger("Greet");
        }
    }
}
