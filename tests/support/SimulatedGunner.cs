namespace Tests;

/// <summary>
/// The simulated player's other hand, on the keys. It fires when a lock is ripe or about to be lost, dashes when the next row
/// has no platform, and uses a shooting skill on a target that asks for it or on several at once. It leaves a red switch alone,
/// and waits with one that opens something only briefly until he would get there in time.
/// </summary>
/// <param name="limits">He needs their reaction to notice a lock, and that it is ripe.</param>
public sealed class SimulatedGunner(SimulatedLimits limits, int seed)
{
    /// <summary>Nearer than this he waits no longer for a lock to ripen.</summary>
    private const float LastChance = 14f;

    /// <summary>With a switch he has the nerve to wait longer.</summary>
    private const float LastChanceForASwitch = 8f;

    /// <summary>The share of a brief opening after which he means to be through.</summary>
    private const float Through = 0.75f;

    /// <summary>In such a haste he does not see that a switch is red.</summary>
    private const float BlindHaste = 1f;

    private readonly Random m_Chance = new(seed);
    private readonly Collider[] m_Found = new Collider[16];
    private (LockOnTargeter.LockOn? Lock, int Stamp) m_Watched;
    private float m_LockedAt;
    private float m_RipeAt;
    private float m_Haste;
    private float m_Dawdling;

    /// <summary>Whether letting go of the mouse now would waste a shot.</summary>
    public static bool IsAiming => Lock != null;

    public bool Shoots { get; set; } = true;

    public bool UsesSkills { get; set; } = true;

    private static PlayerController Hero => PlayerController.Instance;

    private static LockOnTargeter.LockOn? Lock => Hero.GetComponent<LockOnTargeter>()!.NextToShoot;

    public void Act()
    {
        if (!Hero.GameRunning)
        {
            return;
        }

        WatchLock();
        ZimbleSkill skill = Hero.ActivatedSkill;
        if (UsesSkills && skill.CoolDown && IsWorthUsing(skill))
        {
            Tap(skill.SwipeDirection == ZimbleSkill.Direction.UP ? Key.W : Key.S);
        }
        else if (Shoots && Lock is { Target: { CanBeHitBy: not (eProjectileAbility.SonicBugle or eProjectileAbility.SunBlaster) } target }
            && (!IsRed(target) || m_Haste > BlindHaste) && HasNoticed(m_LockedAt) && (HasNoticed(m_RipeAt) || IsAboutToBeLost(target)))
        {
            Tap(Key.Space);
        }
    }

    private static void Tap(Key key)
    {
        InputFeed.KeyDown(key);
        InputFeed.KeyUp(key);
    }

    private bool IsAboutToBeLost(TargetHandler target) =>
        target.TargetPosition.Z - Hero.CurrentLanePosition.Z < (IsTooEarlyFor(target) ? LastChanceForASwitch : LastChance);

    private static bool IsRed(TargetHandler target) =>
        target is SwitchTargetHandler && target.SceneObject.GetInterfacesInChildren<Renderer>().Any(part => part.Mesh == Content.Load<Mesh>("themes/common/switch/cross"));

    /// <summary>Whether a shot now would open something that is shut again when he comes. Its line of light shows him what.</summary>
    private bool IsTooEarlyFor(TargetHandler target) => (
        from receiver in target.GetComponentInParent<TriggerEvent>()?.m_Receivers ?? []
        where receiver is { IsBroadcast_Message: true } && receiver.m_Receiver != null
        from mover in receiver.m_Receiver!.GetInterfacesInChildren<PlatformMovmentTween>()
        where mover.m_PosCurveSelection == "Visit" || mover.m_RotCurveSelection == "Visit"
        select (mover.Transform.Position.Z - Hero.CurrentLanePosition.Z) / Hero.CurrentVelocity - m_Haste > receiver.m_Delay + mover.m_TriggerTime * Through).Any(early => early);

    private bool HasNoticed(float moment) => Time.UnscaledNow - moment >= limits.Reaction + m_Dawdling;

    private void WatchLock()
    {
        LockOnTargeter.LockOn? held = Lock;
        if (m_Watched != (held, held?.Stamp ?? 0))
        {
            (m_Watched, m_LockedAt, m_RipeAt) = ((held, held?.Stamp ?? 0), Time.UnscaledNow, float.PositiveInfinity);
            m_Haste = (m_Chance.NextSingle() * 2f - 1f) * limits.Haste;

            // A switch has a moment of its own, which the haste shifts.
            m_Dawdling = held?.Target is EnemyHandler ? MathF.Max(0f, -m_Haste) : 0f;
        }

        if (held is { Tier: 0 or LockOnTargeter.LockOn.MaxAccuracy, Target: { } target } && !IsTooEarlyFor(target))
        {
            m_RipeAt = MathF.Min(m_RipeAt, Time.UnscaledNow);
        }
    }

    private bool IsWorthUsing(ZimbleSkill skill) => skill switch
    {
        SonicBugleSkill => AreTargetsFor(eProjectileAbility.SonicBugle, ahead: 17f, new Vector3(50f, 8f, 7f)),
        SunBlasterSkill => AreTargetsFor(eProjectileAbility.SunBlaster, ahead: 75f, new Vector3(1f, 5f, 35f)),
        _ => Hero.LevelHasRows && !Hero.InDash && IsGapAhead(),
    };

    private bool AreTargetsFor(eProjectileAbility ability, float ahead, Vector3 halfSize)
    {
        int worth = 0;
        foreach (Collider point in Find(Hero.CurrentCannonPosition + Vector3.UnitZ * ahead, halfSize, HeroLayers.LockOnPoints))
        {
            if (point.GetComponent<LockOnHandler>() is { CanBeTargeted: true, Target: { } target })
            {
                worth += IsRed(target) ? -100 : target.CanBeHitBy == ability ? 3 : target is EnemyHandler ? 1 : 0;
            }
        }

        return worth >= 3;
    }

    // He waits until he is well into the hop: what is to be landed on may be brought in at the last moment.
    private bool IsGapAhead()
    {
        RowData row = GeneratedTrackManager.Instance.RowNext;
        return row.m_Instance != null && row.m_Distance - Hero.CurrentLanePosition.Z is > 0f and < RowData.Depth / 2f
            && Find(new Vector3(0f, row.m_Height, row.m_Distance), new Vector3(100f, 100f, 4f), HeroLayers.Floors).IsEmpty;
    }

    private Span<Collider> Find(Vector3 centre, Vector3 halfSize, LayerMask layers) =>
        m_Found.AsSpan(0, Physics.OverlapBox(centre, halfSize, layers, m_Found));
}
