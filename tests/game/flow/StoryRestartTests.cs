namespace Tests;

/// <summary>A graph keeps nothing itself, so all waiting steps that leave the same save are one case.</summary>
public sealed class StoryRestartTests : StoryTest
{
    public static TheoryData<int> Beats => [.. Enumerable.Range(1, LastBeat)];

    private static bool IsAboard => Hub != null && Hub.IsShown;

    [Theory]
    [MemberData(nameof(Beats))]
    public void WhereverTheGameIsKilledOrQuitTheBeatGoesOnAndGivesTheSame(int beat)
    {
        SaveBefore(beat);
        var start = (MemoryDataFolder)World.Doors.DataFolder;
        List<(MemoryDataFolder Data, string Standing)> stops = SavesDuring(beat, start);
        string unbroken = BelongingsAboard(beat);

        Stepped += SaveAsOnQuitting;
        stops.AddRange(SavesDuring(beat, start));
        Stepped -= SaveAsOnQuitting;

        Assert.NotEmpty(stops);
        foreach ((MemoryDataFolder data, _) in stops.DistinctBy(stop => stop.Standing))
        {
            Player.Kill(data);
            BootInto(beat);
            Assert.Equal(unbroken, BelongingsAboard(beat));
        }
    }

    private static void SaveAsOnQuitting()
    {
        if (IsAboard)
        {
            KestraneSaveFile.Instance.SaveBeforeQuit();
        }
    }

    /// <summary>All that a beat changes.</summary>
    private static string Standing() => !IsAboard ? "" : string.Join(' ', (IEnumerable<object>)
    [
        Belongings, GameProgress.GetCheckpoint(2), Preferences.GetInt("Ending"), StoreDataManager.Instance.PromotedBundle != null,
        QuestManager.Instance.GetActiveStoryQuests().Count(task => task.IntroShown),
        LevelManager.Instance[0].Sum(planet => planet.Count(sector => sector.PersistentData.SectorUnlocked)),
    ]);

    /// <summary>A boot ends on the ship, where the upgrade lesson may be waiting. So whoever is left on the map goes there too.</summary>
    private string BelongingsAboard(int beat)
    {
        if (Map.IsOpen)
        {
            Map.BackToShip();
            Follow(beat);
        }

        return Belongings;
    }

    /// <summary>Plays the beat, and answers the data folder of each frame in which something new was written.</summary>
    private List<(MemoryDataFolder Data, string Standing)> SavesDuring(int beat, MemoryDataFolder start)
    {
        Player.Kill(start);
        List<(MemoryDataFolder Data, string Standing)> frames = Player.DataAtEveryFrame(() => BootInto(beat), Standing);
        string first = frames.Find(frame => frame.Standing != "").Standing;
        return [.. frames.Skip(1).Where((frame, before) => frame.Standing != "" && frame.Standing != first && !HasSameSave(frame.Data, frames[before].Data))];

        static bool HasSameSave(MemoryDataFolder one, MemoryDataFolder other) =>
            ((string[])["comp.sav", "preferences.json"]).All(file => one.Read(file).AsSpan().SequenceEqual(other.Read(file)));
    }
}
