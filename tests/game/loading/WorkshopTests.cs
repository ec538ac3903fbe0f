/*
 * Checks that assets built piece by piece in a Workshop come out right and that the game waits for
 * them. No window runs here, so finished pieces stay with the workshop until TakeEverything
 * fetches them into m_Installed. A test can therefore hold the game at a loading step for as long
 * as it likes, then let it go on and see what was built.
 */
namespace Tests;

/// <summary>The test stands in for the window: it takes what the workshop has built.</summary>
public sealed class WorkshopTests : GameTest
{
    private readonly Workshop m_Workshop = new();
    private readonly HashSet<Asset> m_Installed = [];

    [Fact]
    public void WhatOnlyAFieldOfAFieldNamesIsBuiltAsItWouldHaveBeenOnTheMainThread()
    {
        const string Firs = "themes/mossbell/shapes/hills/firs";
        // Loaded before the workshop is set, as the measure for what the workshop builds. Restart
        // comes in between, so that the mesh has to be built anew.
        Vector3[] expected = Content.Load<Mesh>(Firs)!.Positions;
        Restart();
        World.Doors.Workshop = m_Workshop;
        AddFile("bang.object", $$"""{ "components": { "Renderer": { "Mesh": "{{Firs}}" }, "AudioSource": { "Clip": "ui/sounds/tick" } } }""");

        // With a pool count of 0 the assets have to be found through the names in the templates
        // alone.
        MakeObject<SplashManager>(""" "m_PoolTemplate": ["bang", "themes/mossbell/scenery/grove"], "m_PoolCount": 0 """);
        TakeEverything();

        Assert.Equal(expected, m_Installed.OfType<Mesh>().Single(mesh => mesh.Path == Firs).Positions);
        Assert.NotNull(m_Installed.OfType<AudioClip>().Single().SamplesIfReady);
    }

    [Fact]
    public void TheBootAndALevelWaitForItAndAfterThemALevelLoadsNothingNew()
    {
        World.Doors.Workshop = m_Workshop;
        Player.Launch();
        Run(5f, dt: 0.1f);
        Assert.NotNull(InitialLoadingScreen.Instance);
        TakeEverything();
        RunUntilAboard();

        // Gives the workshop new work before the descent, so that the level has something to wait
        // for.
        Content.Read<Shape>(System.Text.Json.JsonElement.Parse("{}"));
        Player.GoDown();
        Run(10f, dt: 0.1f);
        // The level is loaded, but ten seconds on the game still has not gone past calibration,
        // because nobody has taken the work.
        Assert.Equal((true, GameController.State.Calibration), (Track.LevelLoaded, Game.state));
        TakeEverything();

        Player.PlayToRow(3);
        Player.Die();
        Player.PlayToRow(5);
        UIManager.Instance.GetPanel<ConnectionPopup>();
        // Forgets what boot and level needed. Anything that playing, dying or the popup had asked
        // for would still be waiting and would show up in the next call.
        m_Installed.Clear();
        TakeEverything();
        Assert.Empty(m_Installed.Select(asset => asset.Path));
    }

    [Fact]
    public void BeforeItHasBuiltAnythingTheLoadingScreenShowsTheWorldBehindTheTitle()
    {
        var list = new DrawList();
        int shapes = 0;
        World.Doors.Workshop = m_Workshop;
        Player.Launch();
        Run(0.1f);
        Camera.Painter = camera =>
        {
            list.Gather(camera);
            // Adds up the batches of all cameras, since the painter is called for each one
            // rendered.
            shapes += list.Batches.Length;
        };

        Camera.RenderAll();

        Assert.Equal(WorkshopPace.Waits, m_Workshop.Pace);
        Assert.InRange(shapes, 5, 50);
    }

    [Fact]
    public void AnIntroThatGivesItNewWorkBeginsOnce()
    {
        BootToShip();
        World.Doors.Workshop = m_Workshop;
        int begun = 0;
        Game.OnLevelLoaded += () =>
        {
            begun++;
            // The handler itself makes the workshop busy again. If the intro went back to waiting
            // for it, the second round below would begin it twice.
            Content.Read<Shape>(System.Text.Json.JsonElement.Parse("{}"));
        };

        Track.SetLevelScene(LevelManager.Instance.Levels.First());
        Game.LoadLevelAndStartIntro(day: true);
        Run(1f);
        Assert.Equal((true, 0), (Track.LevelLoaded, begun));

        for (int i = 0; i < 2; i++)
        {
            TakeEverything();
            Run(0.5f);
        }

        Assert.Equal(1, begun);
    }

    /// <summary>
    /// Being busy does not mean that a piece is ready to take, so the thread yields and asks again
    /// until the workshop has nothing left.
    /// </summary>
    private void TakeEverything()
    {
        while (m_Workshop.IsBusy)
        {
            if (!m_Workshop.WorkOnePiece(asset => m_Installed.Add(asset)))
            {
                Thread.Yield();
            }
        }
    }
}
