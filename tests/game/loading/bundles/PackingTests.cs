/*
 * Packs loose asset files into bundles held in a memory folder and checks them from both ends:
 * what the packer wrote, and what the running game does with it. Each test first puts files or
 * settings in place, then packs, starts a level or runs a loading job, and last reads the result.
 * One level test runs against loose files and again with the level bundle and manifest copied into
 * the local bundle folder, and expects the same outcome.
 */
using System.Security.Cryptography;

namespace Tests;

/// <summary>What the packer writes, and the game on its shipped settings: as a checkout, and with packed bundles beside it.</summary>
public sealed class PackingTests : GameTest
{
    private static readonly string s_Platform = Utility.GetPlatformForAssetBundles() + '/';

    private readonly MemoryDataFolder m_Packed = new();

    [Fact]
    public void ABundleHoldsItsOwnFilesAndDependsOnThoseThatItNames()
    {
        AddFile("costumes/Pirate/outfit.object", """{ "children": [{ "template": "costumes/hats/tricorn" }, { "template": "ui/label" }] }""");
        AddFile("costumes/hats/tricorn.object", """{ "template": "costumes/felt/brim" }""");
        AddFile("costumes/felt/brim.object", "{}");
        AddFile($"levels/{FirstLevelScene}/arch.object", "{}");
        // This folder's name is the level's name plus a 0, so a packer that matched on the bare
        // prefix would wrongly take this file into the level's bundle.
        AddFile($"levels/{FirstLevelScene}0/other.object", "{}");

        NimbralManifest manifest = BundlePacker.Pack(m_Packed);

        // Dependencies are followed through: the outfit names hats, and the hat in turn names
        // felt.
        Assert.Equal(["felt", "hats"], manifest.GetAllDependencies("pirate"));
        Assert.Empty(manifest.GetAllDependencies("felt"));
        byte[] level = m_Packed.Read(s_Platform + FirstLevelScene)!;
        // The manifest hash is the first 16 bytes of the bundle's SHA-256, compared here as 32 hex
        // digits.
        Assert.Equal($"{manifest.GetAssetBundleHash(FirstLevelScene):x32}", Convert.ToHexStringLower(SHA256.HashData(level))[..32]);
        string[] files = [.. BundleArchive.Read(level)!.Keys.Select(file => file.Replace($"levels/{FirstLevelScene}", ""))];
        Assert.Superset(new HashSet<string> { ".course", "/arch.object" }, files.ToHashSet());
        // With the level's path cut out, its own files start with '.' or '/', while the
        // neighbour's would read "0/other.object" and fail.
        Assert.All(files, file => Assert.Contains(file[0], "./"));

        // Packing the same input twice must give the same bytes.
        var again = new MemoryDataFolder();
        BundlePacker.Pack(again);
        Assert.All(m_Packed.List(s_Platform.TrimEnd('/')), file => Assert.Equal(m_Packed.Read(file), again.Read(file)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShippedLevelLoadsThroughTheManagerWithoutARequestOrACache(bool isPacked)
    {
        if (isPacked)
        {
            BundlePacker.Pack(m_Packed);
            Array.ForEach([FirstLevelScene, NimbralManifest.FileName], file => World.Doors.LocalBundles.Replace(file, m_Packed.Read(s_Platform + file)));
            AddFile($"levels/{FirstLevelScene}.course", null);
        }

        StartLevel();

        Assert.Equal(1, AssetBundleManager.Instance.GetLoadedAssetBundle(FirstLevelScene, out _)!.m_ReferencedCount);
        Assert.Equal(AssetBundleManager.LogMode.JustErrors, AssetBundleManager.Instance.logMode);
        Assert.Empty(((MemoryHttp)World.Doors.Http).Requests);
        Assert.Empty(DataFolder.List(BundleCache.Folder));
    }

    [Theory]
    [InlineData("false", 1)]
    [InlineData("true", 0)]
    public void ACleanUpEmptiesTheCacheOnlyIfTheSettingsAskForIt(string setting, int left)
    {
        DataFolder.Replace(LocalSettings.FileName, $$"""{ "server.assetbundle.clearcache": "{{setting}}" }""");
        DataFolder.Replace($"{BundleCache.Folder}/old", "bundle");
        // The settings file has to be written before this reload for the clean-up to see the new
        // value.
        BuildTool.ReloadBuildInfo();
        var loading = new LoadingService();
        loading.AddJob(new CleanupMemory(1));
        loading.Start();

        RunUntil(() => loading.IsComplete);
        Assert.Equal(left, DataFolder.List(BundleCache.Folder).Count);
    }
}
