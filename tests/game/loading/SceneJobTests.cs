/*
 * Runs the jobs that load scenes and checks which scenes are left afterwards. The constructor
 * writes and loads five small scenes, so five is the count that a failed load has to leave
 * untouched. The tests then cover starting over, a scene from a bundle, a scene held back before
 * its activation, and a scene that does not exist.
 */
namespace Tests;

public sealed class SceneJobTests : WorldTest
{
    public SceneJobTests()
    {
        foreach (string name in new[] { SceneNames.Landing, SceneNames.Interface, SceneNames.Ship, SceneNames.RaceTrack, "Level" })
        {
            // A name that Content.FindScene does not know is used as the path itself. Every scene
            // holds one object named after it, by which a test can find it.
            AddFile((Content.FindScene(name) ?? name) + ".scene", $$"""{ "objects": [{ "name": "{{name}}" }] }""");
            LoadScene(name);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void StartingOverLeavesOnlyAFreshLandingSceneAndTheHostsOfWork(bool isRestart)
    {
        // The fresh landing scene has an object of the same name, so only this reference can tell
        // that the old one was destroyed.
        SceneObject oldLanding = SceneObject.Find(SceneNames.Landing)!;
        new SceneObject("Leftover").MakePersistent();
        new SceneObject("Hidden") { HideFlags = 1 }.MakePersistent();
        Spawn<ControllerUpdater>("Updater").SceneObject.MakePersistent();

        LoadingService service = isRestart ? RestartInitialLoadingService.Load() : SaveDataLoadingService.NewDataLoad();
        bool told = false;
        service.OnComplete += () => told = true;
        service.Start();
        RunUntil(() => told);

        Assert.Equal(SceneNames.Landing, Assert.Single(Scenes.Loaded).Name);
        Assert.True(oldLanding == null);
        // Leftover is gone. Hidden stays with its hide flag set, and Updater with its
        // ControllerUpdater, next to the host of the loading service itself. The order is compared
        // too.
        Assert.Equal(["Hidden", "Updater", "[LoadingService]"], Scenes.PersistentRoots.Select(root => root.Name));
    }

    /// <summary>
    /// Starting from five scenes, an additive load makes six and a replacing one leaves one. For a
    /// scene that the bundle lacks the five must stay, so the old scenes may not be dropped before
    /// the new one is there.
    /// </summary>
    [Theory]
    [InlineData(true, "Extra", 6)]
    [InlineData(false, "Extra", 1)]
    [InlineData(false, "Nowhere", 5)]
    public void ASceneFromABundleReplacesTheOthersOnlyWhenAskedToAndOnceItIsThere(bool isAdditive, string scene, int loaded)
    {
        AddFile("Extra.scene", """{ "objects": [] }""");
        AssetBundleManager bundles = Spawn<AssetBundleManager>();
        bundles.AssetDatabase!.assetBundles = [new() { Name = "extra", IsLocal = true, BundlePaths = ["Extra"] }];
        bundles.AssetBundleManifestObject = new NimbralManifest();
        var job = new LoadSceneAssetBundle("extra", scene, 0, isAdditive, LoadPriority.Low, LocalisationEnum.Loading);
        var service = new LoadingService();
        service.AddJob(job);
        service.Start();
        // Waits for the end of the run and not for completion, because the job that fails never
        // becomes complete.
        RunUntil(() => !job.IsRunning);
        Step();

        Assert.Equal((loaded, scene == "Extra"), (Scenes.Loaded.Count, job.IsComplete));
        if (!job.IsComplete)
        {
            ExpectError(scene);
        }
    }

    /// <summary>
    /// Twenty frames without activation must leave the graph incomplete and the scene unloaded.
    /// AllowSceneActivation is what lets both happen.
    /// </summary>
    [Fact]
    public void TheGalaxyMapIsHeldBackUntilTheLevelHasBeenLeft()
    {
        Spawn<Zimbler.Lifecycle.UI>();
        var job = new LoadMultiScene([SceneNames.PlanetNavigation], 0, allowSceneActivation: false, LoadPriority.Low, LocalisationEnum.Loading);
        var service = new LoadingService();
        service.AddJob(job);
        service.Start();
        Step(20);
        Assert.False(service.IsComplete || Scenes.IsLoaded(SceneNames.PlanetNavigation));

        job.AllowSceneActivation();
        RunUntil(() => service.IsComplete);
        Assert.True(Scenes.IsLoaded(SceneNames.PlanetNavigation));
    }

    [Fact]
    public void ASceneThatCannotBeLoadedFailsItsGraphAndReplacesNothing()
    {
        var service = new LoadingService();
        bool failed = false;
        service.OnError += () => failed = true;
        // Single would replace the loaded scenes, which makes the count of five below a real
        // check: a load that fails must not have unloaded anything first.
        service.AddJob(new LoadScene("Nowhere", 0, LoadPriority.Low, LocalisationEnum.Loading, LoadSceneMode.Single));
        service.Start();
        RunUntil(() => failed);

        ExpectError("Nowhere");
        Assert.Equal((false, 5), (service.IsComplete, Scenes.Loaded.Count));
    }
}
