/*
 * Covers how ThemeManager builds its chain of themes and answers lookups from it, and how a Theme
 * on an object answers for itself. Ship writes theme assets and the manager asset that lists them,
 * after which LoadTheme makes the chain. Names, curves, deaths, melodies and sounds are then asked
 * for, and the order of the chain decides who answers. One test gets its theme from a downloaded
 * bundle instead.
 */
namespace Tests;

public sealed class ThemeTests : WorldTest
{
    private static ThemeManager Themes => ThemeManager.Instance;

    [Fact]
    public void DependenciesFollowInGroupsDepthFirstAndEachThemeStandsOnce()
    {
        Ship(
            ("Root", """ "m_Dependencies": ["A", "Lost"], "m_DevelopmentDependencies": ["B"] """),
            ("A", """ "m_Dependencies": ["C"] """),
            ("B", """ "m_Dependencies": ["D", "C"] """),
            ("C", """ "m_Dependencies": ["E"] """),
            ("D", ""),
            ("E", """ "m_Dependencies": ["Root"] """));
        Themes.LoadTheme("Root");

        // A theme's dependencies are added as a group before any of them is entered: Root adds A
        // and B, A adds C, C adds E, and then B adds D.
        Assert.Equal(["Root", "A", "B", "C", "E", "D"], Themes.ThemeChain.Select(theme => theme.Name));
        // Both repeats are reported: Root named by E, which is a true cycle, and C named by B,
        // which merely stands in the chain already.
        Assert.Equal(2, ExpectError("possible cyclic dependency"));
        Themes.LoadTheme("Lost");
        Assert.Equal(["_CUSTOM"], Themes.CurveNames);
        // Lost is reported once as a dependency of Root and once when loaded by name. ExpectError
        // returns the count.
        Assert.Equal(2, ExpectError("Unable to find theme to load: Lost"));
    }

    [Fact]
    public void TheFirstThemeThatKnowsANameDecidesEvenWithARecordOfAnotherKind()
    {
        Ship(
            ("Own", """
                "m_Dependencies": ["Base"], "m_Platforms": { "m_PlatformDetails": [{ "m_ObjectName": "Ledge" }] },
                "m_Enemies": { "m_EnemiesDetails": [{ "m_ObjectName": "Rock" }] }
                """),
            ("Base", """
                "m_Platforms": { "m_PlatformDetails": [{ "m_ObjectName": "Ledge" }, { "m_ObjectName": "Rock" }] },
                "m_Obstacles": { "m_ObjectDetails": [{ "m_ObjectName": "Thorn" }] },
                "m_CurveDetails": [{ "m_CurveName": "Ease", "m_Curve": [[0, 3, 0, 0]] }],
                "m_DeathEffects": { "m_DeathEffects": [{ "m_Name": "Splash", "m_Type": "Lava" }] }
                """));
        Themes.LoadTheme("Own");

        Assert.Equal("Own", Themes.GetDetailDescriptorByName("Ledge")!.Theme!.Name);
        // Own has Rock as an enemy, which ends the search. The platform called Rock in Base is not
        // reached, although it would fit the type.
        Assert.Null(Themes.GetDetailDescriptorByName<PlatformDetails>("Rock"));
        // Ledge is in both themes but is listed once.
        Assert.Equal(["Ledge", "Rock", "Thorn"], Themes.PlatformNames.Concat(Themes.ObjectNames));
        Assert.Equal(3, Themes.GetCurve("Ease")!.Evaluate(0));
        Assert.Equal("Splash", Themes.FindDeath(ePlayerDeaths.Lava)!.m_Name);

        Themes.LoadTheme("Base");
        Assert.Equal("Base", Themes.GetDetailDescriptorByName("Ledge")!.Theme!.Name);
    }

    [Fact]
    public void AThemesOwnPlainMelodyWinsOverALaterThemesSpecialOne()
    {
        // Base leaves its first collection empty, so its special melody sits at index 1. The plain
        // one in Own still wins, because Own comes first in the chain.
        AddFile("t/plain.asset", """{ "$type": "CoinMelody" }""");
        AddFile("t/special.asset", """{ "$type": "CoinMelody" }""");
        Ship(
            ("Own", """ "m_Dependencies": ["Base"], "m_CoinMelodies": { "m_CoinMelodies": [{ "m_Melodies": ["t/plain"] }] } """),
            ("Base", """ "m_CoinMelodies": { "m_CoinMelodies": [{}, { "m_Melodies": ["t/special"] }] } """));
        Themes.LoadTheme("Own");
        Assert.Equal("plain", Themes.FindCoinMelody(eMelodyTypes.CoinMultiplier)!.Name);

        CoinMelodiesAsset.MelodyCollectionWrapper own = Themes.ThemeChain[0].m_CoinMelodies!.m_CoinMelodies[0];
        (own.m_ForceMelody, own.m_ForcedIndex) = (true, 1);
        Assert.Equal("special", Themes.FindCoinMelody(eMelodyTypes.CoinMultiplier)!.Name);
    }

    [Fact]
    public void AThemeFromABundleIsFoundAndSoundsLikeAShippedOne()
    {
        // The bundle "nowhere" has no reply set up and is listed first: its failure must not keep
        // the second from loading.
        AddFile("Resources/ThemeManager.asset", """
            { "$type": "ThemeManager", "m_ThemeAssetBundleUris": [
              { "m_AssetPath": "nowhere", "m_ThemeAssetName": "Lost" }, { "m_AssetPath": "t", "m_ThemeAssetName": "Late" }] }
            """);
        BuildTool.BuildInfo.SetValue(GameInfoKeys.ServerThemeBundleUrl, "https://themes.example.org");
        ((MemoryHttp)World.Doors.Http).Replies["https://themes.example.org/Kestrane/1/Android/t"] = new(200, BundleArchive.Pack(new Dictionary<string, string>
        {
            ["t/thud.asset"] = """{ "$type": "SilentClip" }""",
            ["t/Late.asset"] = """
                { "$type": "ThemeAsset",
                  "m_Audio": { "m_ThemeAudio": [{ "m_Name": "Land", "m_AudioPoolRandomClip": { "m_Clips": [{ "m_Clip": "t/thud" }] } }] } }
                """,
        }));
        Routine loading = Spawn<AudioPoolManager>().StartRoutine(Themes.LoadAssetBundles())!;
        RunUntil(() => loading.IsDone);
        Themes.LoadTheme("Late");

        // No theme knows this sound, so it must add no voice; the single voice below belongs to
        // Land.
        Themes.PlaySound("Other");
        Themes.PlaySound("Land");
        Assert.Same(Themes.GetAssetFromThemeBundle<AudioClip>("Late", "thud"), Assert.Single(Audio.Voices.ToArray()).Clip);
        Themes.StopSound("Land");
        Assert.True(Audio.Voices.IsEmpty);
    }

    [Fact]
    public void AThemeOnAnObjectAnswersItsOwnDeathsAndSounds()
    {
        AddFile("t/thud.asset", """{ "$type": "SilentClip" }""");
        // The "." refers to the ThemeAudio on the same object. Of the two entries for Lava the
        // first must win, which its name shows.
        AddFile("t/cave.object", """
            { "components": {
              "Theme": { "m_ThemeAudio": ".", "m_DeathEffects": [{ "m_Name": "Splash", "m_Type": "Lava" }, { "m_Type": "Lava" }] },
              "ThemeAudio": { "m_ThemeAudio": [{ "m_Name": "Land", "m_AudioPoolRandomClip": { "m_Clips": [{ "m_Clip": "t/thud" }] } }] } } }
            """);
        Spawn<AudioPoolManager>();
        Theme theme = Content.Load<Theme>("t/cave")!.Copy();
        ThemeAudio sounds = theme.m_ThemeAudio!;

        Assert.Equal(("Splash", null), (theme.FindDeath(ePlayerDeaths.Lava)!.m_Name, theme.FindDeath(ePlayerDeaths.Fall)));
        // Tuple parts are evaluated from left to right, so the number of voices is read after both
        // calls.
        Assert.Equal((false, true, 1), (sounds.PlaySound("Other"), sounds.PlaySound("Land"), Audio.Voices.Length));
        Assert.Equal((false, true, 0), (sounds.StopSound(""), sounds.StopSound("Land"), Audio.Voices.Length));
    }

    /// <summary>
    /// The fields are pasted into the JSON as they are. Empty ones, as for D, leave a comma before
    /// the closing brace, which the reader has to accept. Tests call this before they first use
    /// Themes.
    /// </summary>
    private void Ship(params (string Name, string Fields)[] themes)
    {
        Array.ForEach(themes, theme => AddFile($"t/{theme.Name}.asset", $$"""{ "$type": "ThemeAsset", {{theme.Fields}} }"""));
        string paths = string.Join(',', themes.Select(theme => $"\"t/{theme.Name}\""));
        AddFile("Resources/ThemeManager.asset", $$"""{ "$type": "ThemeManager", "m_Themes": [{{paths}}] }""");
    }
}
