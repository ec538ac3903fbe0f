namespace Zimbler.Flow.Units;

/// <summary>A question about one sector of the home system. If there is no such sector, that is logged and the answer is no.</summary>
public abstract class SectorQuestion() : ValueUnit<bool>("Result")
{
    public ValueInput<int> Planet { get; } = new("Planet");

    public ValueInput<int> Sector { get; } = new("Sector");

    protected virtual int System => 0;

    protected abstract bool Ask(Sector sector);

    protected override bool Read()
    {
        Planet? planet = LevelManager.Instance.Find(System)?.Find(Planet.Value);
        if (planet?.Find(Sector.Value) is { } sector)
        {
            return Ask(sector);
        }

        Logger.ErrorOnce($"[{GetType().Name}] Unable to find {(planet == null ? $"planet of index {Planet.Value}" : $"sector of index {Sector.Value}")}");
        return false;
    }
}
