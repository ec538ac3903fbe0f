/*
 * Sets up a sector's levels and its token, and runs the sequence that opens the sector. Init pairs
 * the level objects with the data by position, copies the token under the lock's transform, and
 * only then listens for views, because the view handler needs the data. UnlockSector is a
 * coroutine that plays the token's clip, changes the view and then enables the levels in turn.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>A sector on its globe, with its token and the objects of its levels.</summary>
public sealed class SectorInstance : MapPlace, IValidatable
{
    [Authored] private Transform m_LockParent = null!;

    /// <summary>From level to level. A closed sector shows none of them.</summary>
    [Authored] private SceneObject m_Path = null!;
    [Authored] private float m_SectorUnlockSpacing = 0.5f;

    private LevelInstance[]? m_Levels;
    private SectorCounter m_SectorCounter = null!;

    public Sector Data { get; private set; } = null!;

    public int StarsToUnlock => 0;

    public int LevelCount => Levels.Length;

    /// <summary>
    /// Searches the children on each call until OnCreate stores the result, so it also answers for
    /// an object that has not been created yet, as in Validate.
    /// </summary>
    private LevelInstance[] Levels => m_Levels ?? [.. Below<LevelInstance>(Transform)];

    public LevelInstance? GetLevel(int index) => Levels.ElementAtOrDefault(index);

    public bool Init(Sector? sector)
    {
        if (sector == null || Data != null)
        {
            Logger.Error(sector == null
                ? "[SectorInstance] Tried to initialize sector with null data."
                : "[SectorInstance] Tried to reinitialize existing sector instance.");
            // The planet's Init stops at the first sector that answers false, and then does not
            // listen for views itself.
            return false;
        }

        Data = sector;
        Name = $"{sector}";
        for (int i = 0; i < LevelCount; i++)
        {
            Levels[i].Init(sector.Find(i));
        }

        m_SectorCounter = PlanetMenuController.Instance.SectorCounter.Copy(m_LockParent);
        m_SectorCounter.Init(sector);
        m_Path.SetActive(sector.PersistentData.SectorUnlocked);
        Listen(sector.Planet.Index, sector.Index);
        return true;
    }

    public override void OnStartView(View view, int planet, int sector)
    {
        if (planet == Data.Planet.Index)
        {
            // In the planet view each sector of the planet can be clicked, not just the chosen
            // one; in the other views the collider is off.
            TakeClicks(view == View.Planet);
            if (sector == Data.Index)
            {
                PassOnStart(view);
            }
        }
    }

    public void ShowStarBar()
    {
        if (GameController.Instance.SagaEnable)
        {
            m_SectorCounter.ShowStarBar(Data);
        }
    }

    public void HideStarBar() => m_SectorCounter.HideStarBar();

    public void SetSectorCounterToComplete() => m_SectorCounter.SetToComplete();

    /// <summary>The padlock springs open, the camera comes near, and the level tokens pop up one by one.</summary>
    public IEnumerator<Wait> UnlockSector(float initialCameraDelay)
    {
        yield return Wait.Seconds(initialCameraDelay);
        m_SectorCounter.PlayUnlockAnimation();
        // Lets the padlock's clip play out before the view changes. A missing clip has length
        // zero, so the sequence goes on.
        yield return Wait.Seconds(m_SectorCounter.AnimationLength);
        HideStarBar();
        PlanetMenuController.Instance.ChangeView(View.Sector);
        m_Path.SetActive(true);

        // The map runs this, and may build the globe anew meanwhile.
        foreach (LevelInstance level in Levels.Where(level => level != null))
        {
            // Works out the lock afresh from the saved records, so the sector has to be recorded
            // as unlocked before this point, or its tokens come up locked.
            level.EnableCounter();
            yield return Wait.Seconds(m_SectorUnlockSpacing);
        }

        // Comes one spacing after the last level: with five levels at 0.5 seconds, 2.5 seconds
        // after the first token.
        PlanetMenuController.Instance.PostSectorUnlock();
    }

    public void Validate(ValidationResultBuilder result) =>
        ValidateBelow<LevelInstance>(result, "Sector does not contain any valid counters.", "Sector contain invalid counters.");

    protected override void OnCreate() => m_Levels = Levels;
}
