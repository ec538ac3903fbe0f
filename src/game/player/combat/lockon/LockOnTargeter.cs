namespace Zimbler.Player;

/// <summary>Locks on to the targets in a cone ahead of the hero, nearest first, and holds them until they are shot or passed.</summary>
public sealed partial class LockOnTargeter : Component
{
    private const int MaxCollisions = 10;
    private const int PoolSize = 10;

    private readonly Collider[] m_Collisions = new Collider[MaxCollisions];
    private readonly Stack<LockOn> m_LockOnPool = new(PoolSize);

    /// <summary>By the object of the lock-on point, oldest first.</summary>
    private readonly OrderedDictionary<SceneObject, LockOn> m_CurrentLockOns = new(PoolSize);

    [Authored] private float m_MinWidthOfCone = 0.5f;
    [Authored] private float m_MaxWidthOfCone = 10f;
    [Authored] private float m_LengthOfCone = 80f;
    [Authored] private float m_Height = 1000f;
    [Authored] private AudioPoolClip m_TargetingBeep = new();
    [Authored] private BeepDelay m_BeepDelays;

    /// <summary>Seconds at each accuracy before the next.</summary>
    [Authored] private float m_ColourStayLength = 0.6f;

    /// <summary>A target that comes nearer than this is let go.</summary>
    [Authored] private float m_TargeCutoffZ = 5f;

    private PlayerController m_Player = null!;

    /// <summary>Held and not yet shot at.</summary>
    private int m_LockOnCount;

    public OrderedDictionary<SceneObject, LockOn>.ValueCollection Targets => m_CurrentLockOns.Values;

    /// <summary>The lock that the next shot goes to.</summary>
    public LockOn? NextToShoot
    {
        get
        {
            foreach (LockOn lockOn in Targets)
            {
                if (lockOn.IsReadyToShoot)
                {
                    return lockOn;
                }
            }

            return null;
        }
    }

    public bool LockOnToTargets { get; set; }

    public int MaxLockOns
    {
        get => BoostManager.Active<MultiTarget>() is { } boost ? boost.MaxLockOns : field;
        set;
    }

    public BeepDelay BeepDelays => m_BeepDelays;

    /// <summary>Marks a target without holding it: whoever takes this lock-on returns it. Nothing when all are in use.</summary>
    public LockOn? GetLockOn(TargetHandler target, float accuracyDelay, int instantAccuracy)
    {
        if (UIGameElements.TargetGraphicsManager is not { } markers || !m_LockOnPool.TryPop(out LockOn? lockOn))
        {
            return null;
        }

        TargetGraphic graphic = markers.CreateTargetLockon(target);
        if (target is EnemyHandler)
        {
            lockOn.InitializeWithAccuracy(target, graphic, accuracyDelay, instantAccuracy);
        }
        else
        {
            lockOn.InitializeNeutral(target, graphic);
        }

        return lockOn;
    }

    public void ReturnLockOn(LockOn lockOn)
    {
        lockOn.CancelLockOn();
        m_LockOnPool.Push(lockOn);
    }

    public void ClearLockOns()
    {
        foreach (LockOn lockOn in Targets)
        {
            ReturnLockOn(lockOn);
        }

        m_CurrentLockOns.Clear();
        m_LockOnCount = 0;
    }

    /// <summary>Plays higher for a riper lock, in steps that every planet's scale has.</summary>
    public void DoBeep(int accuracy = 1)
    {
        if (LocalData.VolumeAmbient > 0f)
        {
            m_TargetingBeep.m_Pitch = accuracy switch { 1 => 1f, 2 => 4f / 3f, _ => 1.5f };
            m_TargetingBeep.PlayClip();
        }
    }

    protected override void OnCreate()
    {
        m_Player = GetComponent<PlayerController>()!;
        while (m_LockOnPool.Count < PoolSize)
        {
            m_LockOnPool.Push(new LockOn(this));
        }
    }

    protected override void OnStart() => m_Player.CharacterActionCallback += ActionCallback;

    protected override void OnFixedStep()
    {
        if (!LockOnToTargets || !m_Player.InPlay || m_LockOnCount >= MaxLockOns)
        {
            return;
        }

        Vector3 hero = m_Player.CurrentPlayerPosition;
        Vector3 halfSize = new Vector3(m_MaxWidthOfCone, m_Height, m_LengthOfCone) / 2f;
        int found = Physics.OverlapBox(hero + Vector3.UnitZ * halfSize.Z, halfSize, HeroLayers.LockOnPoints, m_Collisions);
        m_Collisions.AsSpan(0, found).Sort(static (a, b) => a.Transform.Position.Z.CompareTo(b.Transform.Position.Z));
        for (int i = 0; i < found && m_LockOnCount < MaxLockOns; i++)
        {
            TryToLock(m_Collisions[i], hero);
        }
    }

    protected override void OnFrame()
    {
        // Quitting stops the hero without an action.
        if (!m_Player.GameRunning)
        {
            ClearLockOns();
            return;
        }

        m_LockOnCount = 0;
        for (int i = 0; i < m_CurrentLockOns.Count; i++)
        {
            LockOn lockOn = m_CurrentLockOns.GetAt(i).Value;
            lockOn.Update();
            if (!lockOn.IsTargetValid(m_Player.CurrentPlayerPosition.Z + m_TargeCutoffZ))
            {
                m_CurrentLockOns.RemoveAt(i--);
                ReturnLockOn(lockOn);
            }
            else if (lockOn.IsReadyToShoot)
            {
                m_LockOnCount++;
            }
        }

        ShowCharge();
    }

    /// <summary>The end of any lock hides the charger; it comes back for one that is still held.</summary>
    private void ShowCharge()
    {
        if (m_CurrentLockOns.Count == 0)
        {
            UIGameElements.ThumbCharger?.ShowThumbCharger = false;
        }
        else if (UIGameElements.ThumbCharger is { ShowThumbCharger: false })
        {
            NextToShoot?.ShowCharge();
        }
    }

    private void TryToLock(Collider point, Vector3 hero)
    {
        // One that is too near would be let go in the same frame, and keep the lock from those behind it.
        if (!m_CurrentLockOns.ContainsKey(point.SceneObject)
            && point.GetComponentInChildren<LockOnHandler>() is { CanBeTargeted: true, Target: { } target }
            && target.TargetPosition.Z >= hero.Z + m_TargeCutoffZ
            && IsInCone(point, hero)
            && IsInSight(target)
            && GetLockOn(target, m_ColourStayLength, 1) is { } lockOn)
        {
            m_CurrentLockOns.Add(point.SceneObject, lockOn);
            m_LockOnCount++;
        }
    }

    private bool IsInCone(Collider point, Vector3 hero)
    {
        float ahead = (point.Transform.Position.Z - hero.Z) / m_LengthOfCone;
        float halfWidth = (m_MinWidthOfCone + ahead * (m_MaxWidthOfCone - m_MinWidthOfCone)) / 2f;
        Bounds bounds = point.Bounds;
        return MathF.Abs(bounds.Centre.X - hero.X) < halfWidth + bounds.Extents.X;
    }

    private bool IsInSight(TargetHandler target)
    {
        Vector3 way = target.TargetPosition - m_Player.CurrentCannonPosition;
        return !Physics.Raycast(m_Player.CurrentCannonPosition, way.Normalised(), way.Length(), HeroLayers.Walls, out _);
    }

    private void ActionCallback(PlayerController.eAction action)
    {
        if (action is PlayerController.eAction.StartLevel or PlayerController.eAction.Death or PlayerController.eAction.Revive
            or PlayerController.eAction.LevelComplete or PlayerController.eAction.LevelExit)
        {
            ClearLockOns();
        }
    }

    /// <summary>Seconds between beeps.</summary>
    public struct BeepDelay
    {
        public float Slow;
        public float Medium;
        public float Fast;

        public readonly float this[int accuracy] => accuracy switch
        {
            1 => Slow,
            2 => Medium,
            3 => Fast,
            _ => throw new ArgumentOutOfRangeException(nameof(accuracy)),
        };
    }
}
