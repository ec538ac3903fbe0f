namespace Zimbler.Player;

/// <summary>Base of the skills: it reads the flick or the key, keeps the rest and the level, and tells the HUD when it is ready.</summary>
public abstract class ZimbleSkill : Component
{
    /// <summary>Seconds of rest after a use.</summary>
    [Authored] protected float m_SkillCoolDown;

    [Authored] private float m_MaxSwipeTime = 1f;

    /// <summary>In pixels.</summary>
    [Authored] private float m_MinSwipeDistance = 15f;

    /// <summary>Coins for the step from each level to the next, and what that step gives.</summary>
    [Authored] private int[] m_UpgradeCost = [];
    [Authored] private LocalisationEnum[] m_UpgradeDetail = [];
    [Authored] private Direction m_SwipeDirection;
    [Authored] private Sprite? m_SkillSprite;

    private Vector2 m_StartSwipePosition;
    private float m_SwipeStartTime;
    private float m_CoolDown;

    static ZimbleSkill() => World.OnReset(() => ActionSkillSwipe = null);

    public delegate void SkillSwipe();

    public enum Direction
    {
        UP,
        DOWN,
    }

    /// <summary>Raised after every flick or key that asks for the chosen skill, even if the hero refuses it.</summary>
    public static SkillSwipe? ActionSkillSwipe { get; set; }

    public bool SkillEnable { get; set; }

    public Sprite? SkillSprite => m_SkillSprite;

    public Direction SwipeDirection => m_SwipeDirection;

    public int SkillLevel { get; private set; }

    /// <summary>0 when there is nothing to buy.</summary>
    public int UpgradeCost => SkillLevel < m_UpgradeCost.Length ? m_UpgradeCost[SkillLevel] : 0;

    public string UpgradeDetail => SkillLevel < m_UpgradeDetail.Length ? DetailAt(SkillLevel) : "";

    /// <summary>What the next upgrade gives or, at the top, what the last one gave.</summary>
    public string Detail => DetailAt(Math.Min(SkillLevel, m_UpgradeDetail.Length - 1));

    public string SkillName => Kind.ToString();

    /// <summary>The name that the player reads.</summary>
    public string Title => LocalisationManager.Instance.GetLocalisation($"Skill_{SkillName}");

    /// <summary>Whether the rest is over. It passes only while the skill is chosen and the hero runs.</summary>
    public bool CoolDown => m_CoolDown <= 0f;

    public PlayerController PlayerController => PlayerController.Instance;

    public bool PlayerRunning => PlayerController.InPlay;

    protected abstract ZimbleSkillName Kind { get; }

    protected abstract int SavedLevel { get; set; }

    /// <summary>Whether the level that is played has room for the skill.</summary>
    protected virtual bool FitsLevel => true;

    private static LevelHUD? Hud => GameController.Instance.LevelHUD;

    public abstract void ExecuteSkill();

    /// <summary>Whoever calls this has paid.</summary>
    public void UpgradeSkill()
    {
        if (RaiseLevel())
        {
            SaveSkillLevel(SkillLevel);
        }
    }

    public void SaveSkillLevel(int level)
    {
        SavedLevel = level;
        GameProgress.Instance.Save();
    }

    /// <summary>Catches up with the saved level. It saves nothing, so that a stop on the way loses nothing.</summary>
    public void LoadSkillLevel()
    {
        while (SkillLevel < Math.Min(SavedLevel, m_UpgradeCost.Length))
        {
            RaiseLevel();
        }
    }

    protected virtual void OnLevelReached(int level)
    {
    }

    protected void Rest(float seconds)
    {
        m_CoolDown = seconds;
        Hud?.IconSkillEnable(false);
    }

    protected override void OnStart()
    {
        InputManager.OnDown += OnDown;
        InputManager.OnEnded += OnEnded;
        LoadSkillLevel();
    }

    protected override void OnDestroy()
    {
        InputManager.OnDown -= OnDown;
        InputManager.OnEnded -= OnEnded;
    }

    protected override void OnFrame()
    {
        if (!SkillEnable || !PlayerRunning)
        {
            return;
        }

        m_CoolDown -= CoolDown ? 0f : Time.DeltaTime;
        if (CoolDown && FitsLevel)
        {
            Hud?.IconSkillEnable(true);
        }

        if (Input.ButtonWentDown(m_SwipeDirection == Direction.UP ? "SwipeUp" : "SwipeDown"))
        {
            Swiped();
        }
    }

    private string DetailAt(int level) => LocalisationManager.Instance.GetLocalisation(m_UpgradeDetail[level]);

    private bool RaiseLevel()
    {
        if (SkillLevel >= m_UpgradeCost.Length)
        {
            return false;
        }

        OnLevelReached(++SkillLevel);
        return true;
    }

    private void OnDown(ITouch touch) => (m_StartSwipePosition, m_SwipeStartTime) = (touch.position, Time.Now);

    private void OnEnded(ITouch touch)
    {
        Vector2 way = touch.position - m_StartSwipePosition;
        float itsWay = m_SwipeDirection == Direction.UP ? way.Y : -way.Y;
        if (way.Length() >= m_MinSwipeDistance && Time.Now - m_SwipeStartTime <= m_MaxSwipeTime && itsWay > MathF.Abs(way.X))
        {
            Swiped();
        }
    }

    private void Swiped()
    {
        if (SkillEnable && CoolDown && PlayerRunning && Time.Scale > 0f)
        {
            ExecuteSkill();
            ActionSkillSwipe?.Invoke();
        }
    }
}
