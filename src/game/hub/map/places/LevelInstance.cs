/*
 * Ties one level's data to its token on the map and answers clicks on it. Init stores the data,
 * builds the token and, the first time, starts listening to the menu's views; those views then
 * decide when the collider takes clicks. PlanetMenuClick checks the locks before it makes this the
 * menu's active counter. The lock is held in a field, so it has to be worked out again after the
 * sector or level opens.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>The place of a level in its sector. Its only child is its token.</summary>
public sealed class LevelInstance : MapPlace
{
    public static readonly LevelDefinition Level1Definition = new(0, 0, 0, 0);
    public static readonly LevelDefinition Level2Definition = new(0, 0, 0, 1);

    private LevelCounter? m_CounterTemplate;
    private bool m_LevelLocked;

    public LevelField LevelData { get; private set; } = null!;

    public int PlayerZimbleBeansCount => LevelData.PersistentData.ZimbleBeansCollectedCount;

    public int TotalZimbleBeansCount => LevelData.ZimbleBeansInLevel;

    public int TotalStarsCount => LevelData.SecretRoutesInLevel;

    public bool IsActiveLevel => RequireToken() is { IsActiveTokenEnabled: true };

    public float AnimationInLength => m_CounterTemplate?.AnimationInLength ?? 0f;

    private bool IsSectorOpen => LevelData.Sector.PersistentData.SectorUnlocked;

    public void Init(LevelField? level)
    {
        if (level == null)
        {
            Logger.Error("[Counter Instance] No level data.");
            return;
        }

        // Read before the data is stored. A later Init replaces the token but must not subscribe
        // again, or each change of view would be handled twice.
        bool isNew = LevelData == null;
        LevelData = level;
        SetLockedState();
        // Clears the token of an earlier Init, so that two never lie on top of each other.
        Transform.DestroyChildren();
        m_CounterTemplate = PlanetMenuController.Instance.LevelCounter.Copy(Transform);
        m_CounterTemplate.Number.InstantiateNumber(level.LevelIndex);
        if (IsSectorOpen)
        {
            m_CounterTemplate.Init(m_LevelLocked, level);
        }
        else
        {
            m_CounterTemplate.HideLevelToken();
        }

        if (isNew)
        {
            // Listen calls OnStartView straight away, and that reads LevelData, so the data has to
            // be in place by now.
            Listen(level.Sector.Planet.Index, level.Sector.Index);
        }
    }

    public void SetLockedState() => m_LevelLocked = LevelData.LevelLocked || !IsSectorOpen;

    public void EnableCounter()
    {
        // The stored lock may date from when the sector was closed; without this the token would
        // pop up still looking locked.
        SetLockedState();
        m_CounterTemplate?.Init(m_LevelLocked, LevelData);
        PlayUnlockAnimation();
    }

    /// <summary>Whether it shows as complete is up to the saved record.</summary>
    public void EnableCounter(bool locked, bool complete)
    {
        m_LevelLocked = locked;
        RequireToken()?.Init(locked, LevelData);
    }

    public void PlayUnlockAnimation() => m_CounterTemplate?.PlayUnlockAnimation();

    public void SetAsSelected(bool selected) => m_CounterTemplate?.SetAsSelected(selected);

    public void OnPlayLevel() => m_CounterTemplate?.OnPlayLevel();

    public void PlanetMenuClick()
    {
        if (LevelData == null)
        {
            Logger.Error("[CounterInstance] Counter contains no level meta.");
            return;
        }

        // A closed planet or sector ignores the click silently. Only a locked level inside an open
        // sector gets the popup below.
        if (!LevelData.Sector.Planet.PersistentData.PlanetUnlocked || !IsSectorOpen || RequireToken() == null)
        {
            return;
        }

        if (m_LevelLocked)
        {
            UIManager.Instance.Push<TextAlertPopup>()?.InitialSetup(Texts.Of(LocalisationEnum.LevelLocked), null);
            return;
        }

        PlanetMenuController.Instance.ActiveCounter(this);
        var place = new LevelDefinition(LevelData);
        if (place == Level1Definition)
        {
            FirstPlayFunnel.Reach(EarlyAccess.Funnel.Level1Selected, "Level 1 Selected");
        }
        else if (place == Level2Definition && GameProgress.EarlyAccess.Level1Selected)
        {
            FirstPlayFunnel.Reach(EarlyAccess.Funnel.Level2Selected, "Level 2 Selected");
        }
    }

    public override void OnStartView(View view, int planet, int sector)
    {
        bool isShown = planet == LevelData.Sector.Planet.Index && sector == LevelData.Sector.Index;
        // Runs for levels of other sectors too, which turns their colliders off. Only the level's
        // own sector in the sector view takes clicks.
        TakeClicks(isShown && view == View.Sector);
        if (isShown)
        {
            PassOnStart(view);
        }
    }

    private LevelCounter? RequireToken()
    {
        if (m_CounterTemplate == null)
        {
            Logger.Error($"[CounterInstance] {Name} has no token.");
        }

        return m_CounterTemplate;
    }
}
