/*
 * Pins the layout of the save files with bytes written by hand: quoted text stands for its
 * characters, "00*7" repeats a byte, and "#" starts a remark. Groups of three bytes such as 000013
 * are the versions of the files and records that follow. The tests save a new profile and compare
 * the bytes, or put a file on the disk, load it, and check the values and the bytes of the next
 * save. A played profile in which the numbers count up serves several of them.
 */
using System.Collections;
using System.Reflection;
using System.Security.Cryptography;

namespace Tests;

/// <summary>The bytes of the save files, written out by hand. If one of these fails, players' files no longer load.</summary>
public sealed class FormatTests : SaveTest
{
    // Every field has a value of its own, so that no two can change places unnoticed.
    private static readonly byte[] s_PlayedProfile = Hex.Bytes("""
        000001
        000013 01 000001 21000000 01000000 02000000 03000000                  # progress
        02000000 0000803f 00002040  04 00*7  05 00*7  0000c040  07000000
        01000000 000001 01000000 000002 01 00 01000000 000004 01 00 01000000  # a system, planet and sector
        000005 01 08000000 09000000 0a 00*7 0b 00*7 05 00*7 02000000 0c 00*7  # a level
        0d000000 0e000000 0f000000 07 00*7 03000000 00
        10 00*7 00 01   01                                                    # the ends of sector and system
        01000000 000001 00*4 00                                               # a special system
        01000000 04000000 'Shop' 000001 01 11000000
        01000000 04000000 'Moss' 000006 01 12000000 13000000 14000000 15000000 16000000 00
        17000000 18000000 04000000 'bean' 03000000 'old' 19000000 1a000000 1b000000
        01000000 02000000 'T0' 000001 05000000 'Ready'
        01000000 04000000 'Gold' 000003 1c 00*7 1d000000 01 1e000000
        01000000 06000000 'Shield' 000002 01 1f000000 20 00*7
        22 00*7 23 00*7
        01000000 07000000 'Spotted' 000001 01
        01000000 03000000 'C01' 000007 01 02000000 '[]' 24000000 25000000 00 26000000 27000000 54 00*7
        00 28000000 29 00*7 2a000000 01 2b000000 00 04000000 'Moss'
        000002 2c000000 01000000 03000000 01
        2d000000 2e000000 2f000000 30000000 31000000
        000009 32000000 33000000 01000000 34000000 00                         # wallet
        35000000 36000000 37000000 00*4 38000000 39 00*7 3a000000 3b000000
        000005 01 00 3c 00*7 3d000000 3e000000 3f 00*7 40 00*7                # settings
        00000000 02000000 41000000
        000004 01000000 02000000 'q1' 000003 42000000 01 00 43000000          # quests
        000001 01000000 000001 04000000 'task'
        000006 00000a 04000000 03000000 44 00*23                              # misc and its shop record
        01000000 01000000 'g' 000004 01000000 'g' 01000000 45 00*7 46 00*7 47000000 48000000 49000000
        000001 01000000 000001 01000000 'g' 03000000 00*24 01
        03000000 000001 4a 00*7 01000000 'f' 000001 00*12 000001 00*12 4b000000
        000002 4c 00*7 01000000 4d000000 07000000
        4e 00*7 01000000 's' 01000000 'o' 01000000 'p' 4f000000 50 00*7 51000000
        000005 01 00 01 52000000 53000000 01000000 'B' 000001 000001          # configuration
        """);

    /// <summary>
    /// The profile above holds two checkpoint values, 1 and 2.5, so the table needs two groups
    /// before anything is loaded.
    /// </summary>
    public FormatTests() => UseCheckpoints("Story", "Replicator");

    /// <summary>
    /// Numbers are stored with the low byte first. For the checksum, 5381 is 4 * 1345 + 1, so in 32
    /// bits 5381 * 32^6 leaves 0x40000000. With 32^3 + 1 = 0x8001 that makes 0x40008001, written as
    /// 01800040.
    /// </summary>
    [Fact]
    public void ANewProfileIsExactlyTheseBytes()
    {
        // The zeros near the end bring the checksum to 0, and the empty test name restarts it: 5381 * 32^6 + 32^3 + 1.
        byte[] expected = Hex.Bytes("""
            'YOLT' 01800040 12020000 c051296a00000000 00 # checksum, length, noon of 2026-06-10
            000001                                       # the composite
            000013 00 000001 00*4 00*12                  # progress: first level, funnel, system, planet, sector
            02000000 00*8 00*8 00*8 00*4 ffffffff        # two checkpoints, three lives timers, retired outfit
            00*4 00*4 00*4 00*4 ffffffff 00*4            # systems, special systems, rooms, outfits, lives, beans
            00*4 00*4 ffffffff ffffffff 00*4             # two texts, ready and charging teleporter, lives spent
            00*4 00*4 00*4 00*8 00*8 00*4 00*4           # teleporters, replicators, boosts, two times, beans, events
            00 00*4 00*8 00*4 00 00*4 00 00*4            # wipe, cinema, spins, notice, outfit id
            000002 00*4 00*4 00   00*20                  # posters, five skill and ship values
            000009 00*4 00*4 00*4 00 00*12 00*4 00*4     # wallet, up to the runs
            00e044cce7c6de08 00*4 00*4                   # made at noon, event currency, stars
            000005 00 00 ff*8 00*4 00*4 00*16            # settings, up to the boot times
            01000000 08000000 01000000                   # quality, language, sensitivity
            000004 00*4 00*4 000001 00*4                 # quests, experience, task order
            000006 00000a 02000000 03000000 00*24        # misc, its shop record: player type, bundle changes
            00*4 000001 00*4 03000000 00*24 00           # seen and current bundles, featured purchases, new offers
            03000000 000001 00*12 000001 00*12 000001 00*12 ffffffff
            000002 0000103783c6de08 00*4 07000000        # averager: midnight, no values, seven days
            00*8 00*12 00*4 00*8 01000000                # first seen, buckets, running value, deduction, sign-ins
            000005 00 00 00 00*4 00*4 00*4 000001 000001 # configuration and its two empty shells
            """);

        Assert.True(Save(force: true));

        // The backend gets the plain bytes and the disk the same ones enciphered. The hash below
        // pins the cipher itself, which a round trip through Decipher could not do.
        Assert.Equal(expected, BackendCopy());
        Assert.Equal(expected, Decipher(Local));

        // Of the same bytes enciphered by "openssl enc -des-ede3-cbc".
        Assert.Equal("7fa45ff3e23c4982e025e1358b131cb2d4a3abf75fa44d24ba94fe46b5ca9c88", Convert.ToHexStringLower(SHA256.HashData(Disk.Read(Local)!)));
    }

    [Fact]
    public void EveryFieldOfAPlayedProfileIsReadFromItsPlaceAndWrittenBackThere()
    {
        // The profile is enciphered and given a header just like a file the game wrote itself.
        Disk.Replace(Local, Encipher(WithHeader(s_PlayedProfile)));

        Assert.True(Load());

        GameProgress p = GameProgress.Instance;
        Sector.SectorUserData sector = p.SolarSystemData(0)!.GetPlanet(0)!.GetSector(0)!;
        LevelField.LevelUserData level = sector.GetLevel(0)!;
        CharacterManager.CharacterUserData outfit = p.GetCharacterUserData("Moss");
        (ReplicatorUserData gold, BoostUserData shield) = (p.GetReplicatorUserData("Gold"), p.GetBoostUserData("Shield"));
        (EventUserData chase, Settings settings) = (p.GetEventUserData("C01"), Settings.Instance);
        (MiscData misc, GameConfigurationData tests) = (MiscData.Instance, GameConfigurationData.Instance);
        // Lists the numeric fields in the order of the file. As the file counts up, a field read
        // from the wrong place shows as a number out of line. The lives duration is a float,
        // 0000c040, which is 6 and so fits the row.
        long[] inFileOrder =
        [
            p.CurrentSystem, p.CurrentPlanet, p.CurrentSector, p.TimeForNextLife, p.InfiniteLivesStartTime, (long)p.InfiniteLivesDuration.Value,
            level.NumberOfDeathsSinceLastComplete, level.NumberOfTimesCompleted, level.DateFirstCompleted, level.DateLastCompleted,
            level.RawSecretRoutesCollected, level.HighScore, level.NumberOfTimesPlayed, level.NumberOfDeaths, sector.SectorCompletedTime,
            outfit.OutfitLevel, outfit.XP, outfit.CostumeLevel, outfit.CurrentCostume, outfit.RunsSinceLevelUp,
            p.NumberOfLives, p.BeansCollectedSinceShip, p.CurrentReadyTeleporter, p.CurrentChargingTeleporter, p.LivesSpentSinceTeleporterUpdate,
            gold.CountdownStartTime, gold.Tokens, gold.TimesOpened, shield.Quantity, shield.LastUsedTime,
            p.SatelliteLastAppearance, p.AdvertLivesLastCollected, chase.PointsCollected, chase.CurrentPrizeTier, chase.RoomNode,
            chase.LastPointsCollected, p.CinemaAdvertsRemaining, p.LastCinemaReset, p.CinemaAdvertsWatched, p.ReplicatorSpins,
            p.CinemaData.PostersCollected, p.DashSkillLevel, p.SonicBungleSkillLevel, p.SunBlasterSkillLevel, p.LastSkillActivated, p.PlayerOnShip,
            Wallet.CurrencyCoins, Wallet.CurrencyGems, Wallet.Resource1, Wallet.Resource2, Wallet.Resource3, Wallet.RunsToLevelUp,
            Wallet.EventCCurrency, Wallet.Stars, settings.FirstPlayedDate, settings.TimePlayedInSeconds, settings.BootCount,
            settings.TimeBooted, settings.LastTimeBooted, settings.m_CurrentSensibility, misc.StorePlayerData.TimesFeaturedItemsChanged,
            misc.StoreFirstSeenTime.Ticks, misc.FacebookLoginRemainingAttempts, tests.ABTestCode, tests.NumberLifes,
        ];
        // Numbers that the row above does not ask for. The nine from 0x42 run up to 0x4a; 0x34 is
        // checked below as a purchase. A new numeric field in the profile needs an entry either
        // here or in the row.
        int[] notAskedFor = [0x07, 0x11, 0x21, 0x34, 0x39, .. Enumerable.Range(0x42, 9), 0x4c, 0x4d, 0x4f, 0x50];
        Assert.Equal(Enumerable.Range(1, 0x53).Except(notAskedFor).Select(value => (long)value), inFileOrder);

        // Flags cannot carry a number of their own, so they are checked apart from the row.
        Assert.All(
            new bool[]
            {
                p.HasPlayedFirstLevel, GameProgress.EarlyAccess.Boot, GameProgress.EarlyAccess.Level1Selected, level.LevelComplete,
                sector.SectorUnlocked, sector.BonusMissionsRewardGivenOut, outfit.Unlocked, chase.InProgress, p.ShownCinemaAdNotice,
                p.GetCurrencyBUserData("Spotted").InfoRead, Wallet.HasPurchased(0x34), settings.UseTiltControls,
                QuestSaveFile.Instance.HasQuestRewardBeenCollected("q1"), tests.ABLifesTestOn, tests.ABLevelTestOn,
            },
            Assert.True);
        // The texts, again in the order of the file.
        Assert.Equal(
            ["bean", "Ready", "Moss", "s", "o", "p", "B"],
            new string[]
            {
                p.BeanTypeLastCollected, p.GetTeleporterUserData("T0").State, p.CurrentCharacterID,
                misc.LastSilverReplicatorBucket, misc.LastGoldReplicatorBucket, misc.LastPrismReplicatorBucket, tests.ABName,
            });
        // The value 2.5 is the second checkpoint, 00002040 in the file.
        Assert.Equal((2.5f, 0, 2), (GameProgress.GetCheckpoint(1), settings.m_QualitySettings.Value, settings.m_CurrentLanguage.Value));
        // 0x54 stands between 0x27 and 0x28 in the file, so it would break the row and is checked
        // by itself.
        Assert.Equal(0x54, chase.OccurrenceStart);
        // Loading must not count as a change.
        Assert.False(Composite.IsDirty);

        // Since nothing is dirty, the save has to be forced. Writing back the same payload also
        // covers the values that were not looked at above.
        Save(force: true);
        // The first 21 bytes are the header: mark, checksum, length, eight bytes of time and one
        // more.
        Assert.Equal(s_PlayedProfile, BackendCopy()[21..]);
    }

    [Fact]
    public void AResetLeavesNothingOfAPlayedProfileButWhatIsLasting()
    {
        Disk.Replace(Local, Encipher(WithHeader(s_PlayedProfile)));
        Load();

        Composite.Reset();

        // Goes through the files by reflection, so a field added later is covered without a change
        // here.
        foreach (SaveData.File file in Composite.Files)
        {
            var blank = (SaveData.File)Activator.CreateInstance(file.GetType())!;
            // Reset brings the new object to the same state that the loaded one should be in.
            blank.Reset();
            AssertEqualButForLasting(blank, file);
        }

        GameProgress progress = GameProgress.Instance;
        // Examples of lasting values: they still have the numbers from the profile, not their
        // defaults.
        Assert.Equal(
            (0x31, 0x1cL, 0x41),
            (progress.PlayerOnShip.Value, progress.GetReplicatorUserData("Gold").CountdownStartTime, Settings.Instance.m_CurrentSensibility.Value));
    }

    [Fact]
    public void AnEventFromBeforeItsStartWasSavedKeepsEverythingElse()
    {
        // One event record as the current layout has it, ending in the eight bytes of its start
        // time.
        string newer = Convert.ToHexString(Hex.Bytes("'C01' 000007 01 02000000 '[]' 24000000 25000000 00 26000000 27000000 54 00*7"));
        string profile = Convert.ToHexString(s_PlayedProfile);
        // If the record above no longer matched the profile, Replace would change nothing and the
        // test would prove nothing.
        Assert.Contains(newer, profile);
        // Lowers the record's version from 7 to 6 and cuts off 16 hex digits, which are the eight
        // bytes of the start time.
        Disk.Replace(Local, Encipher(WithHeader(Convert.FromHexString(profile.Replace(newer, newer.Replace("000007", "000006")[..^16])))));

        Assert.True(Load());

        EventUserData chase = GameProgress.Instance.GetEventUserData("C01");
        // The missing start reads as 0, while the values before it are kept.
        Assert.Equal((true, 0x24, 0x27, 0L), (chase.InProgress, chase.PointsCollected, chase.LastPointsCollected, chase.OccurrenceStart));
        // This is the value right behind the shortened record. It is right only if the reader did
        // not take eight bytes too many.
        Assert.Equal(0x28, GameProgress.Instance.CinemaAdvertsRemaining.Value);
    }

    /// <summary>
    /// The profile holds two values. With three groups the load succeeds and the new checkpoint
    /// starts at 0; with one group it fails and the game starts with a fresh table.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(1, false)]
    public void TheCheckpointTableMayGrowButNotShrink(int groups, bool loads)
    {
        // Replaces the table made by the constructor, and must do so before the load.
        UseCheckpoints(new[] { "Story", "Replicator", "TutorialLevels" }[..groups]);
        Disk.Replace(Local, Encipher(WithHeader(s_PlayedProfile)));

        Assert.Equal(loads, Load());
        // An index beyond the table gives -1. After the failed load the one remaining checkpoint
        // is 0, not the 1 from the file.
        Assert.Equal(loads ? [1, 2.5f, 0, -1] : [0, -1, -1, -1], Enumerable.Range(0, 4).Select(GameProgress.GetCheckpoint));
    }

    [Fact]
    public void LocalDataStaysOnTheDevice()
    {
        // The handler turns any request during the save into a failure.
        Server.Received += request => Assert.Fail("A request was sent.");
        LocalData.SetLocalStaticData("a", "{}");
        LocalData.VolumeMusic = 0.5f;

        Save(LocalData.Instance);

        // One stored text under its key, then two volumes: the 0.5 just set (0000003f) and an
        // untouched 1 (0000803f).
        Assert.Equal(Hex.Bytes("000002 01000000 01000000 'a' 000001 02000000 '{}' 0000003f 0000803f"), Decipher("loc01")[21..]);
    }

    [Fact]
    public void SeparateFilesOfOlderLayoutsLoadEachWithItsOwnKey()
    {
        // The id is part of each file's key, so it must be set before the load. Each key is filled
        // up with "#" to 24 characters, the length that triple DES takes.
        Machine.UniqueId = "0123456789";
        // Writes one file with a header and its own key.
        void Put(string file, string key, string payload) => Disk.Replace(file, Encipher(WithHeader(Hex.Bytes(payload)), key));
        // An old progress file: it ends in the five skill and ship values 1 to 5, the first and
        // last of which are checked below.
        Put("sav01", "starbeans0123456789#####", "000008 01 000001 00*16 01000000 0000803f 00*36 01000000 02000000 03000000 04000000 05000000");
        // An old wallet, from before stars were saved.
        Put("sav02", "quiltbox0123456789######", "000005 06000000 07000000 00*4 00 00*4 00*4 08000000 09000000");
        Put("sav03", "mossbells0123456789#####", "000001 01 01 0a000000");
        Put("sav05", "errand0123456789########", "000002 01000000 01000000 'q' 000002 01000000 01 32000000");
        Put("sav06", "oddments0123456789######", """
            000001 000002
            01000000 000001 01000000 'g' 00*8           # a list of bundles, since dropped
            03000000 00*24 01000000 01000000 'g' 00*7 0b # and a map of times
            """);
        Put("sav_gcd", "glassdunes0123456789####", "000001 00 00 00 0c000000 00*8 000001 000001");

        // There is no composite file on the disk, so the values have to come from the separate
        // files.
        Assert.True(Load());

        GameProgress progress = GameProgress.Instance;
        // The old file has no number of lives, so that field keeps its default of -1.
        Assert.Equal((true, 1f, -1), (progress.HasPlayedFirstLevel.Value, GameProgress.GetCheckpoint(0), progress.NumberOfLives.Value));
        Assert.Equal((1, 5), (progress.DashSkillLevel.Value, progress.PlayerOnShip.Value));
        // Stars are missing in the old wallet and come out as 0.
        Assert.Equal((6, 7, 8, 0), (Wallet.CurrencyCoins, Wallet.CurrencyGems, Wallet.Resource3, Wallet.Stars));
        // The sensitivity 10 is from the file; the date of first play is not in it and stays at
        // -1.
        Assert.Equal((10, -1L), (Settings.Instance.m_CurrentSensibility.Value, Settings.Instance.FirstPlayedDate.Value));
        // The three bytes 000001 at the start of a file are its version, read here as "0.0.1".
        Assert.Equal(("0.0.1", 12), (MiscData.Instance.LoadedVersion?.ToString(), GameConfigurationData.Instance.ABTestCode.Value));

        // The waiting experience of 50 is void in so old a file.
        Save(QuestSaveFile.Instance, force: true);
        // Saved again, the file has the current version 4 and its quest record version 3; the
        // quest itself is kept.
        Assert.Equal(Hex.Bytes("000004 01000000 01000000 'q' 000003 01000000 01 00 00000000 000001 00*4"), BackendCopy("sav05")[21..]);
    }

    // A record that is kept under its id is compared with a new one.
    private static void AssertEqualButForLasting(object expected, object actual)
    {
        // Fields marked as lasting are meant to survive a reset, so they are left out at every
        // level.
        foreach ((FieldInfo field, _, _) in SavedLayout.Of(actual.GetType()).Members.Where(member => !member.Field.IsDefined(typeof(LastingAttribute))))
        {
            // A map keeps its records through a reset, so the maps themselves are not compared.
            // Each record is held against a new one of its type, and maps within records are
            // followed the same way.
            if (field.GetValue(actual) is IDictionary records)
            {
                records.Values.Cast<object>().ToList().ForEach(record => AssertEqualButForLasting(Activator.CreateInstance(record.GetType())!, record));
                continue;
            }

            // Compares the bytes that would be saved, so that lists and wrapped values count by
            // their content and not by identity.
            Assert.True(BytesOf(field.GetValue(expected)).SequenceEqual(BytesOf(field.GetValue(actual))), $"{actual.GetType().Name}.{field.Name} was not reset");
        }
    }

    /// <summary>
    /// Uses the game's own serialiser. A value it cannot write fails the test here, so two failures
    /// cannot pass for equal bytes.
    /// </summary>
    private static byte[] BytesOf(object? value)
    {
        var stream = new MemoryStream();
        Assert.True(new BinarySerialiser().SerialiseField("", value, new VersionAttribute(0, 0, 1), stream));
        return stream.ToArray();
    }

    /// <summary>
    /// Writes a checkpoint table with the given groups in their order; each adds one value to the
    /// table. A second call replaces the first.
    /// </summary>
    private void UseCheckpoints(params string[] groups) => AddFile(
        "Resources/CheckpointTable.asset",
        $$"""{ "$type": "CheckpointTable", "m_Checkpoints": [{{string.Join(',', groups.Select(name => $"\"{name}\""))}}] }""");
}
