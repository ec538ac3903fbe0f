namespace Zimbler.Player;

/// <summary>Turns the player's presses into shots, fires for the two shooting skills, and scores what is hit.</summary>
public sealed partial class ShootingSystem : Component
{
    private const float OwnRange = -1f;
    private const float AccuracyDelay = 0.6f;

    /// <summary>The range of a shot with nothing locked.</summary>
    [Authored] private float m_FailureShotDistance = 20f;
    [Authored] private eShootType m_ShootType = eShootType.Paint;
    [Authored] private bool m_ShootOnlyWhenTargeting;

    /// <summary>Off: targets are locked only while a finger is down.</summary>
    [Authored] private bool m_AutoTargeting;

    private PlayerController m_Player = null!;
    private LockOnTargeter m_Targeter = null!;
    private ProjectileCannon m_Cannon = null!;
    private int m_FingerId = Input.NoPointer;

    public enum eShootType
    {
        None,

        /// <summary>At the lock, when the finger goes down.</summary>
        Tap,

        /// <summary>At what is tapped.</summary>
        Aim,

        /// <summary>At the lock, when the finger is lifted.</summary>
        Paint,
        StraightLine,
        AreaBased,
        Target,
    }

    /// <summary>Not so in a pause: whoever steers lets go of the mouse there.</summary>
    public bool CanShoot => m_Player.InPlay && Time.Scale > 0f && !ChannelingSkill && ZimblerGame.ShootingAllowed;

    public eShootType ShootType { get => m_ShootType; set => m_ShootType = value; }

    public bool ChannelingSkill { get; set; }

    /// <summary>Fires at the oldest lock that has not been shot at.</summary>
    public void HomeToTargets()
    {
        if (m_Targeter.NextToShoot is { } lockOn)
        {
            ShootAt(lockOn);
        }
        else if (!m_ShootOnlyWhenTargeting)
        {
            m_Cannon.FailShoot(Vector3.UnitZ, null, m_FailureShotDistance);
        }
    }

    protected override void OnCreate()
    {
        m_Player = GetComponent<PlayerController>()!;
        m_Targeter = GetComponent<LockOnTargeter>()!;
        m_Cannon = GetComponentInChildren<ProjectileCannon>()!;
    }

    protected override void OnStart()
    {
        InputManager.OnDown += OnDown;
        InputManager.OnClick += OnClick;
        InputManager.OnEnded += OnEnded;
        InputManager.Debug.OnSelect += DebugOnSelect;
        m_Targeter.MaxLockOns = m_Cannon.MaxLockOns;
        m_Targeter.LockOnToTargets = m_AutoTargeting;
    }

    protected override void OnDestroy()
    {
        InputManager.OnDown -= OnDown;
        InputManager.OnClick -= OnClick;
        InputManager.OnEnded -= OnEnded;
        InputManager.Debug.OnSelect -= DebugOnSelect;
    }

    // Letting go of the mouse also stops the steering, so these fire without it.
    protected override void OnFrame()
    {
        if (Input.ButtonWentDown("Shoot") && CanShoot)
        {
            HomeToTargets();
        }
    }

    private void OnDown(ITouch touch)
    {
        if (m_FingerId != Input.NoPointer)
        {
            return;
        }

        m_FingerId = touch.fingerId;
        if (CanShoot && !m_AutoTargeting)
        {
            m_Targeter.LockOnToTargets = true;
        }
        else if (CanShoot && m_ShootType == eShootType.Tap)
        {
            HomeToTargets();
        }
    }

    private void OnEnded(ITouch touch)
    {
        if (m_FingerId != Input.NoPointer && m_FingerId != touch.fingerId)
        {
            return;
        }

        m_Targeter.LockOnToTargets &= m_AutoTargeting;
        m_FingerId = Input.NoPointer;
        if (CanShoot && m_ShootType == eShootType.Paint && !touch.RepeatsPressOnControl)
        {
            HomeToTargets();
        }
    }

    private void OnClick(ITouch touch)
    {
        switch (CanShoot && m_Player.TargetingActive ? m_ShootType : eShootType.None)
        {
            case eShootType.StraightLine:
                ShootForwards();
                break;
            case eShootType.Aim:
                ShootTowardsScreenPoint(touch.position);
                break;
            case eShootType.Tap:
                HomeToTargets();
                break;
        }
    }

    private void DebugOnSelect()
    {
        if (CanShoot && m_Player.TargetingActive && m_ShootType != eShootType.Paint)
        {
            ShootForwards();
        }
    }

    private Shot ShootAt(LockOnTargeter.LockOn lockOn)
    {
        var shot = new Shot(lockOn);
        m_Cannon.Shoot(lockOn.Target, target => OnHitTarget(target, shot), lockOn.Tier, ignoreCoolDown: true);
        lockOn.OnShoot();
        return shot;
    }

    private void OnHitTarget(TargetHandler? target, Shot shot)
    {
        if (target != null && target.ScoreAwarder != null)
        {
            target.ScoreAwarder.Award(target.TargetPosition, shot.Tier);
            if (shot.Tier == LockOnTargeter.LockOn.MaxAccuracy)
            {
                QuestManager.LevelQuestLog.LogCriticalHit();
            }

            GameController game = GameController.Instance;
            if (shot.Tier > 0 && EventManager.Counting<A01Event>(EventID.A01) is { } liveEvent)
            {
                game.HUDShowEventToast(liveEvent, shot.Tier - 1);
            }

            m_Targeter.LockOnToTargets |= target.GetCurrentLife() > 0;
        }

        if (shot.LockOn.Stamp == shot.Stamp)
        {
            shot.LockOn.CancelLockOn();
        }
    }

    /// <summary>A lock-on as it was when it was fired at; by the time of the hit it may serve another target.</summary>
    private readonly record struct Shot(LockOnTargeter.LockOn LockOn, int Stamp, int Tier)
    {
        public Shot(LockOnTargeter.LockOn lockOn)
            : this(lockOn, lockOn.Stamp, lockOn.Tier)
        {
        }
    }
}
