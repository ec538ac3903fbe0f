namespace Tests;

/// <summary>
/// Stops the world in every frame of a beat, and so at each of its waiting steps, by a kill and by a quit. A boot finds only the data
/// folder: steps that leave the same one, byte for byte, share one continuation.
/// </summary>
public sealed class StoryRestartTests : StoryTest
{
    /// <summary>All that a boot reads. The other files are copies of these, and seals.</summary>
    private static readonly string[] s_Saves = ["comp.sav", "loc01", "preferences.json"];

    public static TheoryData<int> Beats => [.. Enumerable.Range(1, LastBeat)];

    private static MemoryDataFolder Data => (MemoryDataFolder)World.Doors.DataFolder;

    [Theory]
    [MemberData(nameof(Beats))]
    public void WhereverTheGameIsKilledOrQuitTheBeatGoesOnAndGivesTheSame(int beat)
    {
        SaveBefore(beat);
        MemoryDataFolder start = Data;
        Dictionary<string, MemoryDataFolder> stops = new() { [SavesIn(start)] = start };
        CollectStops(() => { });
        string unbroken = BelongingsAboard(beat);
        CollectStops(SaveAsOnQuitting);

        Assert.True(stops.Count > 2);
        foreach (MemoryDataFolder data in stops.Values.Skip(1))
        {
            Player.Kill(data);
            BootInto(beat);
            Assert.Equal(unbroken, BelongingsAboard(beat));
        }

        void CollectStops(Action save)
        {
            Player.Kill(start);
            Stepped += Stop;
            BootInto(beat);
            Stepped -= Stop;

            void Stop()
            {
                if (Hub != null && Hub.IsShown)
                {
                    save();
                    stops.TryAdd(SavesIn(Data), Data.Copy());
                }
            }
        }
    }

    [Theory]
    [InlineData(10, nameof(ShopBundlePopup))]
    [InlineData(22, nameof(ComingSoonPopup))]
    public void AKillUnderAPopupDoesNotBringItAgain(int beat, string popup)
    {
        SaveBefore(beat);
        MemoryDataFolder? seen = null;
        OnSight = what => seen ??= what == popup ? Data.Copy() : null;
        BootInto(beat);
        Player.Kill(seen);
        Answered.Clear();
        BootInto(beat);
        Assert.DoesNotContain(popup, Answered);
    }

    [Fact]
    public void OfSeveralSectorsThatAreDueEachPaysOnceWhereverTheGameIsKilled()
    {
        SaveBefore(2);
        Player.Boot();
        PlayOnTo(8);
        MemoryDataFolder[] kills = [.. Player.DataAtEveryFrame(BootAndBePaid)];
        Assert.InRange(kills.Length, 3, 20);
        Assert.All(kills, data =>
        {
            Player.Kill(data);
            BootAndBePaid();
            Assert.Equal((300, 10), (Wallet.CurrencyCoins, Wallet.CurrencyGems));
        });

        void BootAndBePaid() => BootInto(1, until: () => Top is SpeechPopup);
    }

    private static string SavesIn(MemoryDataFolder data) => string.Join(' ', s_Saves.Select(file => Convert.ToBase64String(data.Read(file) ?? [])));

    /// <summary>Always at the same hour, for that is in the file.</summary>
    private void SaveAsOnQuitting()
    {
        DateTime now = Clock.UtcNow;
        Clock.UtcNow = new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        Application.RaiseQuitting();
        Clock.UtcNow = now;
    }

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
}
