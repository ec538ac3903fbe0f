namespace Tests;

public sealed class SceneJobTests : WorldTest
{
    public SceneJobTests()
    {
        foreach (string name in new[] { SceneNames.Landing, SceneNames.Interface, SceneNames.Ship, SceneNames.RaceTrack, "Level" })
        {
            AddFile((Content.FindScene(name) ?? name) + ".scene", $$"""{ "objects": [{ "name": "{{name}}" }] }""");
            LoadScene(name);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void StartingOverLeavesOnlyAFreshLandingSceneAndTheHostsOfWork(bool isRestart)
    {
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
        Assert.Equal(["Hidden", "Updater", "[LoadingService]"], Scenes.PersistentRoots.Select(root => root.Name));
    }

    [Fact]
    public void ASceneThatCannotBeLoadedFailsItsGraphAndReplacesNothing()
    {
        var service = new LoadingService();
        bool failed = false;
        service.OnError += () => failed = true;
        service.AddJob(new LoadScene("Nowhere", 0, LoadPriority.Low, LocalisationEnum.Loading, LoadSceneMode.Single));
        service.Start();
        RunUntil(() => failed);

        ExpectError("Nowhere");
        Assert.Equal((false, 5), (service.IsComplete, Scenes.Loaded.Count));
    }
}
