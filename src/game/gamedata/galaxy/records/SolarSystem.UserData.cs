namespace Zimbler.Data;

public sealed partial class SolarSystem
{
    /// <summary>The saved progress in one system.</summary>
    [Version(0, 0, 1)]
    public sealed class SolarSystemUserData : ProgressRecord
    {
        [Saved, Version(0, 0, 1)] private List<Planet.PlanetUserData> m_Planets = [];
        [Saved, Version(0, 0, 1)] private bool m_ReachedSpaceshit;

        public bool ReachedSpaceship { get => m_ReachedSpaceshit; set => Set(ref m_ReachedSpaceshit, value); }

        public List<Planet.PlanetUserData> ExposePlanets => m_Planets;

        public static SolarSystemUserData Factory(SolarSystem? system)
        {
            var record = system is { IsSpecial: true } ? GameProgress.Instance.SpecialSystemData(0) : null;

            // The file adds one record at a time, so the earlier systems are asked for first.
            for (var index = 0; index <= system?.Index; index++)
            {
                record = GameProgress.Instance.SolarSystemData(index);
            }
            return record ?? RecordLists.Detached<SolarSystemUserData>();
        }

        public Planet.PlanetUserData? GetPlanet(int index) => RecordLists.AtOrNext(m_Planets, index);
    }
}
