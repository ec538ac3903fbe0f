namespace Zimbler.Player;

/// <summary>
/// What can hurt the hero, and what protects him: the shield boost takes a number of hits, and each is followed by a moment
/// in which nothing can hurt him that a shield would help against.
/// </summary>
public sealed class Hazards(PlayerController hero)
{
    private readonly CastHit[] m_Ahead = new CastHit[32];
    private float m_ImmunityTime;

    /// <summary>How many more hits the shield will take.</summary>
    public int ShieldCount { get; set; }

    /// <summary>What last hurt him.</summary>
    public Collider? DamageCollider { get; private set; }

    public void BeginRun(int shieldCount)
    {
        ShieldCount = shieldCount;
        m_ImmunityTime = 0f;
    }

    public void Advance(float deltaTime) => m_ImmunityTime = MathF.Max(0f, m_ImmunityTime - deltaTime);

    /// <summary>The hero has no body. This cast from his chest finds obstacles, shots and trigger volumes.</summary>
    public ReadOnlySpan<CastHit> LookAhead(ControlSettings settings)
    {
        Vector3 chest = settings.m_CC_RootTransform != null ? settings.m_CC_RootTransform.LocalPosition : Vector3.Zero;
        Vector3 origin = hero.ModelPosition.Position + hero.ModelRotation.Rotation.Rotate(chest);
        float length = MathF.Max(hero.CurrentVelocity * hero.PlayerDeltaTime, settings.m_CC_Distance);
        return m_Ahead.AsSpan(0, Physics.SphereCastAll(origin, settings.m_CC_Radius, Vector3.UnitZ, length, HeroLayers.Ahead, m_Ahead));
    }

    public void HitObstacle(string? tag, Collider collider)
    {
        (ePlayerDeaths? death, bool shieldHelps) = tag switch
        {
            "ObstacleEnemy" => (ePlayerDeaths.Generic, true),
            "ObstacleEaten" => (ePlayerDeaths.Eaten, true),
            "ObstacleAbduct" => (ePlayerDeaths.Abduct, true),
            "ObstacleIndestructable" or "ObstacleHeavyEnemy" => (ePlayerDeaths.Generic, false),
            "ObstacleFall" or "ObstaclePlatform" or "ObstaclePlatformHigh" => (ePlayerDeaths.Fall, false),
            "ObstacleLiquid" => (ePlayerDeaths.Liquid, false),
            "ObstacleLava" => (ePlayerDeaths.Lava, false),
            "ObstacleExplode" => (ePlayerDeaths.Explode, false),
            "ObstacleLaser" => (ePlayerDeaths.Laser, false),
            _ => ((ePlayerDeaths?)null, false),
        };
        if (death != null && !(shieldHelps && IsShielded(collider, hitBack: true)))
        {
            Hurt(collider, death.Value, logRowNumber: true);
        }
    }

    public void HitByShot(Collider shot)
    {
        if (hero.PlayerState is PlayerController.eState.Running or PlayerController.eState.Stopped
            && shot.SceneObject.Tag is "Projectile_Fire" or "Projectile_Normal"
            && !IsShielded(shot, hitBack: false))
        {
            Hurt(shot, ePlayerDeaths.Explode, logRowNumber: false);
        }
    }

    /// <summary>Lets immunity or the shield take a hit, and answers whether one of them did.</summary>
    public bool IsShielded(Collider collider, bool hitBack)
    {
        if (m_ImmunityTime > 0f || ShieldCount <= 0)
        {
            return m_ImmunityTime > 0f;
        }

        ShieldCount--;
        m_ImmunityTime = BoostManager.Instance.GetBoost<Shield>()?.ImmunityTime ?? 0f;
        if (hitBack)
        {
            collider.SceneObject.SendMessageUpwards("Message_Hit");
        }

        return true;
    }

    private void Hurt(Collider cause, ePlayerDeaths death, bool logRowNumber)
    {
        if (GeneratedTrackManager.Instance.CurrentLevelField != null)
        {
            hero.LogAtPlace([], cause.SceneObject.Tag, logRowNumber);
        }

        DamageCollider = cause;
        hero.KillPlayer(death);
    }
}
