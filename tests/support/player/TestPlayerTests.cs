/*
 * Tries the test player and the screen check on a small stage: crates before a camera, and a
 * button, a lid and a text on a canvas. The constructor loads the stage and records the frame of
 * each click on its button, which the click tests read back. The two theories about problems spoil
 * one thing through a shared helper and look for the reason in the message. The later tests quit,
 * kill or break off the program and compare what the data holds afterwards.
 */
namespace Tests;

/// <summary>Everyone relies on the test player and on the marks to notice what a person would.</summary>
public sealed class TestPlayerTests : WorldTest
{
    /// <summary>
    /// Seen from the eye, the two upper crates lie on one line, since 3/10 equals 6/20, so the
    /// nearer hides the farther. Crate Below lies straight ahead, behind Go in the middle of the
    /// canvas.
    /// </summary>
    private const string Stage = """
        { "objects": [
          { "name": "Eye", "components": { "Camera": {} } },
          { "name": "Crate", "position": [0, 3, 10], "components": { "BoxCollider": {} } },
          { "name": "Hidden Crate", "position": [0, 6, 20], "components": { "BoxCollider": {} } },
          { "name": "Crate Behind", "position": [0, 0, -10], "components": { "BoxCollider": {} } },
          { "name": "Crate Below", "position": [0, 0, 10], "components": { "BoxCollider": {} } },
          { "template": "ui/canvas", "overrides": { "Canvas": { "children": [
            { "name": "Go", "components": { "RectTransform": { "Size": [200, 80] }, "CanvasImage": { "RaycastTarget": true }, "Button": {} } },
            { "name": "Lid", "active": false, "components": { "CanvasImage": { "RaycastTarget": true } } },
            { "name": "Words", "components": { "RectTransform": { "Position": [0, -200], "Size": [200, 50] }, "Label": { "Text": "Fine" } } },
          ] } } },
        ] }
        """;

    private readonly List<int> m_ClickFrames = [];

    public TestPlayerTests()
    {
        AddFile("scenes/Stage.scene", Stage);
        LoadScene("Stage");
        Go.OnClick.AddListener(() => m_ClickFrames.Add(Time.Frame));
        // At 60 frames a second, a click that cannot succeed gives up after 120 frames instead of
        // 1800.
        Player.Patience = 2f;
    }

    private static Button Go => Thing("Go").GetComponent<Button>()!;

    [Theory]
    [InlineData("Go", "off", "is switched off")]
    [InlineData("Go", "locked", "is not interactable")]
    [InlineData("Go", "far", "is off the screen")]
    [InlineData("Go", "lid", "is covered by /canvas/Canvas/Lid")]
    [InlineData("Go", "twin", "the name fits")]
    [InlineData("Gone", "", "nothing has that name")]
    [InlineData("Words", "", "takes no presses")]
    [InlineData("Crate", "lid", "is covered by /canvas/Canvas/Lid")]
    [InlineData("Hidden Crate", "", "is covered by /Crate")]
    [InlineData("Crate Below", "", "is covered by /canvas/Canvas/Go")]
    [InlineData("Crate Behind", "", "is off the screen")]
    public void HeSaysWhyHeCannotClick(string name, string mishap, string reason)
    {
        Cause(mishap);

        Assert.Contains(reason, Assert.ThrowsAny<Exception>(() => Player.Click(name)).Message);
        // The message alone would not show that no press reached the button before he gave up.
        Assert.Empty(m_ClickFrames);
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("edge", "Go reaches out of the window")]
    [InlineData("long", "Words has 200 x 50 units")]
    [InlineData("low", "Words is cut off by the window's edge")]
    [InlineData("foreign", "which the font lacks")]
    [InlineData("missing", "Words reads \"MISSING TEXT - X\"")]
    [InlineData("unfilled", "Words reads \"{0} coins\"")]
    public void AMarkSaysWhatIsWrongWithTheScreen(string mishap, string? problem)
    {
        Cause(mishap);

        string[] problems = [.. ScreenCheck.Problems()];
        // A mishap must raise its own mark and no second one; null asks for no marks.
        Assert.Equal(problem == null ? 0 : 1, problems.Length);
        Assert.All(problems, found => Assert.Contains(problem!, found));
    }

    [Fact]
    public void HeClicksAThingInTheSceneWhereItIsDrawn()
    {
        Player.Click("Crate");

        // Takes the pointer's pixel back into the scene at depth 10, the crate's distance from the
        // eye, which must give the crate's middle.
        Near.Equal(new Vector3(0, 3, 10), Thing("Eye").GetComponent<Camera>()!.ScreenToWorld(new Vector3(Input.MousePosition, 10f)), 1e-3f);
        Assert.True(Input.WentUp(Key.MouseLeft));
    }

    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.15f, 10)]
    public void HisSecondClickComesWhenItWasAskedFor(float seconds, int frames)
    {
        Player.DoubleClicksAfter = seconds;
        Player.Click("Canvas/Go");

        // The wait of 0.15 seconds is 9 frames at 60 a second, and the second click lands in the
        // frame after it: 9 + 1 = 10. With 0 no frame is waited, which leaves 1.
        Assert.Equal([m_ClickFrames[0], m_ClickFrames[0] + frames], m_ClickFrames);
    }

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 0)]
    public void QuittingSavesAndAKillDoesNot(bool quits, int kept)
    {
        Application.Quitting += () => DataFolder.Replace("farewell", "");
        // No file is written here, so 7 survives only if quitting saves it; after a kill the new
        // run reads 0.
        Preferences.SetInt("Coins", 7);

        (quits ? Player.Quit : (Action)(() => Player.Kill()))();

        Assert.Equal((kept, quits), (Preferences.GetInt("Coins"), DataFolder.Exists("farewell")));
    }

    [Fact]
    public void HeKeepsEveryStateOfTheDataThatAKillCouldLeave()
    {
        // The constructor's listener was added first, so the count already includes the present
        // click.
        Go.OnClick.AddListener(() => DataFolder.Replace("clicks", $"{m_ClickFrames.Count}"));
        List<string?> found = [];

        foreach (MemoryDataFolder data in Player.DataAtEveryFrame(() => Array.ForEach(["Go", "Crate", "Go"], name => Player.Click(name))))
        {
            Player.Kill(data);
            found.Add(DataFolder.ReadText("clicks"));
        }

        // The first entry is the data before any click. Clicking the crate changes no file, so it
        // adds none.
        Assert.Equal([null, "1", "2"], found);
    }

    [Fact]
    public void HeBreaksOffAtEveryStepAndBeginsAnewFromTheSameData()
    {
        List<string?> found = [];
        void Road()
        {
            // Each round starts after a kill, so the road has to load the stage and add its
            // listener again.
            LoadScene("Stage");
            Go.OnClick.AddListener(() => DataFolder.Replace("clicks", DataFolder.ReadText("clicks") + "x"));
            Player.Click("Go");
            Player.Click("Go");
        }

        Player.BreakOffAtEveryStep(Road, instead: () =>
        {
            // This is a step too, but the hook that breaks off the road has been removed by now,
            // so it goes through.
            Player.Press(Key.Escape);
            found.Add(DataFolder.ReadText("clicks"));
        });

        // The rounds stop before the first click, before the second and after both. Each starts
        // from data without the file; otherwise the x's would pile up from round to round.
        Assert.Equal([null, "x", "xx"], found);
    }

    /// <summary>
    /// Throws unless exactly one object has the name. Switched-off objects are found too, as Lid is
    /// at the start.
    /// </summary>
    private static SceneObject Thing(string name) => Sight.Named(name).Single();

    /// <summary>
    /// Sets every property each time, so an empty or unlisted mishap leaves the stage as it was
    /// loaded.
    /// </summary>
    private static void Cause(string mishap)
    {
        Label words = Thing("Words").GetComponent<Label>()!;
        Go.Interactable = mishap != "locked";
        Go.GetComponent<RectTransform>()!.Position = new Vector2(mishap switch { "far" => 2000f, "edge" => 680f, _ => 0f }, 0f);
        Go.SceneObject.SetActive(mishap != "off");
        Thing("Lid").SetActive(mishap == "lid");
        words.GetComponent<RectTransform>()!.Position = new Vector2(0f, mishap == "low" ? -400f : -200f);
        words.Text = mishap switch
        {
            "missing" => "MISSING TEXT - X",
            "unfilled" => "{0} coins",
            "long" => "Far too long to fit in",
            "foreign" => "星",
            _ => "Fine",
        };
        // Comes last, because once two objects are called Go, looking up the button throws.
        if (mishap == "twin")
        {
            Thing("Crate").Name = "Go";
        }
    }
}
