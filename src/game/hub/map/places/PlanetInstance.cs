using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>A globe on the map. Its sector objects stand for the planet's sectors, in order.</summary>
public sealed class PlanetInstance : MapPlace, IValidatable
{
    private static readonly Vector3 s_FlybySize = new(200f, 200f, 10f);

    [Authored] private Colour m_Accent = Colour.White;

    private SectorInstance[]? m_Sectors;
    private BoxCollider? m_FlybyCollider;

    public Planet Data { get; private set; } = null!;

    public bool WasBuiltUnlocked { get; private set; }

    public IReadOnlyList<SectorInstance> Sectors => m_Sectors ?? [.. Below<SectorInstance>(Transform)];

    /// <summary>The colour that means "touch this" here.</summary>
    public Colour Accent => m_Accent;

    public int SectorCount => Sectors.Count;

    public SectorInstance? GetSector(int index) => Sectors.ElementAtOrDefault(index);

    public bool Init(Planet? planet)
    {
        if (planet == null || Data != null)
        {
            Logger.Error(planet == null
                ? "[PlanetInstance] Tried to initialize planet with null data."
                : "[PlanetInstance] Tried to reinitialize exisitng planet instance.");
            return false;
        }

        Data = planet;
        WasBuiltUnlocked = planet.PersistentData.PlanetUnlocked;
        Name = $"{planet}";
        if (!Sectors.Index().All(sector => sector.Item.Init(planet.Find(sector.Index))))
        {
            return false;
        }

        Listen(planet.Index, 0);
        return true;
    }

    /// <summary>A wall for the intro's camera to fly through.</summary>
    public void CreateFlybyCollider()
    {
        RemoveFlybyCollider();
        m_FlybyCollider = SceneObject.AddComponent<BoxCollider>();
        m_FlybyCollider.Size = s_FlybySize;
    }

    public void RemoveFlybyCollider() => m_FlybyCollider?.Destroy();

    public override void OnStartView(View view, int planet, int sector)
    {
        if (view == View.Galaxy || planet == Data.Index)
        {
            PassOnStart(view);
        }
    }

    /// <summary>Every planet heard the galaxy's start, so each hears its end, or far names would hang beside the near globe.</summary>
    public override void OnEndView(View view, int planet, int sector)
    {
        if (view == View.Galaxy || planet == Data.Index)
        {
            base.OnEndView(view, planet, sector);
        }
    }

    public void Validate(ValidationResultBuilder result)
    {
        ValidateBelow<SectorInstance>(result, "Could not find any valid sectors on planet", "Planet contained invalid sectors.");
        foreach (SectorInstance sector in Sectors)
        {
            sector.Validate(result);
        }
    }

    protected override void OnCreate() => m_Sectors = [.. Sectors];
}
