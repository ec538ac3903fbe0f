/*
 * Checks the developer console itself: its entries, windows, mouse handling, log, popups, frame
 * rate displays and opening gesture. Most tests open it with OpenConsole, which also presses the
 * labels it is given, and then read the drawn texts from Shown or a control's place from Find.
 * Input and clicks take effect through steps, so a Step often stands between an action and its
 * check. Tests about installation call Restart first and set up their switches before
 * DeveloperTools.Install.
 */
namespace Tests;

public sealed class ConsoleTests : ConsoleTest
{
    [Fact]
    public void WithoutTheSwitchThereIsNoConsole()
    {
        // Installs again without switching the tools on. Calls to the console must then be
        // harmless: adding returns -1, and a log message goes on to the engine.
        Restart();
        DeveloperTools.Install();
        OpenConsole();
        Arbiscope.Log("to the engine");

        Assert.Empty(Scenes.PersistentRoots);
        Assert.Equal((-1, -1), (Arbiscope.AddFunction(5, "Cheat", null), Arbiscope.CustomText(2, "text")));
        Assert.Contains(Logged, entry => entry.Message == "to the engine");
    }

    [Fact]
    public void AClosedConsoleAllocatesNothing()
    {
        // Opening and closing once gets first-time allocations out of the way before the count is
        // taken. The counter covers the current thread only, the one that also runs the steps.
        OpenConsole("Record", "X");
        long before = GC.GetAllocatedBytesForCurrentThread();
        Arbiscope.CustomText(0, "Jump Count: 12");
        Step(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void EntriesRunOnceAndMayThrowOrRemoveThemselves()
    {
        List<object> calls = [];
        // Percent signs and the double hash are part of the names and must come out as plain text.
        // This entry throws and the next removes itself while running; neither may stop the
        // others.
        Arbiscope.AddFunction(-1, "Fail %s%n", () => throw new InvalidOperationException("on purpose"));
        Arbiscope.AddFunction(7, "Leave##me", () => Arbiscope.RemoveFunction(7));
        Enumerable.Range(0, 20).ToList().ForEach(i => Arbiscope.AddFunction(-1, $"Cheat {i}", () => calls.Add(i)));
        Arbiscope.AddToggle(-1, "Switch", false, on => calls.Add(on));
        Arbiscope.AddVariable(-1, "Size", 2f, 1f, 50f, value => calls.Add(value));

        OpenConsole("User", "Fail %s%n", "Leave##me");
        Assert.DoesNotContain("Leave##me", Shown);
        Press("Cheat 19", "Toggle", "Switch", "Switch", "Variable");
        Vector2 slider = Find("Size", last: true).Area.Centre;
        // Pressing the middle of a slider from 1 to 50 gives about 25.5; pulling on to the edge of
        // the screen stops at 50. Each value must be reported just once.
        DragMouse(slider, slider with { X = Screen.Width });

        Assert.Equal(1, ExpectError("on purpose"));
        Assert.Equal([19, true, false], calls[..3]);
        Assert.InRange((float)calls[3], 25f, 26f);
        Assert.Equal([50f], calls[4..]);
    }

    [Fact]
    public void EntriesKeepTheirIdsAndPlaces()
    {
        int[] ids = [Arbiscope.AddFunction(-1, "A", null), Arbiscope.AddFunction(-1, "B", null), Arbiscope.AddToggle(-1, "T", true, null)];
        Arbiscope.AddFunction(56, "C", null);
        Arbiscope.RemoveFunction(ids[0]);
        Arbiscope.AddFunction(ids[1], "B2", null);

        // Numbers given out automatically start at 1000000 and are shared by functions and
        // toggles. The freed number of "A" is not used again, so "D" gets 1000003.
        Assert.Equal([1000000, 1000001, 1000002, 1000003], [.. ids, Arbiscope.AddFunction(-1, "D", null)]);
        // "D" takes the place "A" left empty, and "B2" replaces "B" where it stood because it was
        // added under the same number.
        Assert.Equal(["D", "B2", "C"], Dev.Registered.Functions.Listed.Select(listed => listed.Entry.Name));
        Assert.Equal((0, 2), (Arbiscope.CustomText(6, "x"), Arbiscope.CustomText(2, "x")));
    }

    [Fact]
    public void AfterARestartEveryEntryStandsOnceAndWorks()
    {
        // The entries keep their order, so a restart must restore that too; the names from the
        // pages are sorted, so only their presence counts.
        static string[] Names() => [.. Entries, .. Dev.Registered.ApplicationPages.SelectMany(page => page).Order()];

        BootToShip();
        string[] before = Names();
        GameController old = Game;
        RestartInitialLoadingService.Restart();
        RunUntil(() => old == null && Game != null, dt: 0.1f);
        RunUntilAboard();

        Assert.Distinct(before);
        Assert.Equal(before, Names());
        OpenConsole("User", "Toggle", "Super Magnet");
        Assert.True(Game.UseSuperMagnet);
    }

    [Fact]
    public void TheMouseBelongsToWhereItWasPressed()
    {
        OpenConsole();
        Vector2 inside = Find("Console").Area.Centre, beside = new(10f, 10f);
        bool reachedGame = false;
        // Notes any sign of the mouse that the game can see, in any step from here on.
        Stepped += () => reachedGame |= Input.WentDown(Key.MouseLeft) || Input.WentUp(Key.MouseLeft) || Input.WentDown(Key.MouseRight) || Input.Wheel != 0f;

        // A press that begins on the window belongs to the console up to its release, even when
        // that happens outside.
        DragMouse(inside, beside);
        InputFeed.PointerMoved(Input.MousePointer, inside);
        InputFeed.Wheel(1f);
        Player.Press(Key.MouseRight);
        Assert.False(reachedGame);

        // The other way round, press and release both go to the game. The button is therefore not
        // left held, and letting go over the window clicks nothing in it.
        DragMouse(beside, inside);
        Assert.True(reachedGame);
        Assert.False(Input.IsHeld(Key.MouseLeft));
        Assert.IsType<MenuWindow>(Dev.Current);
    }

    [Fact]
    public void ATapWithinOneFrameIsAClick()
    {
        OpenConsole();
        Vector2 place = Find("Console").Area.Centre + new Vector2(0.3f);
        // Press and release arrive before the same step, so looking only at whether the button is
        // held would miss the click.
        InputFeed.PointerDown(Input.MousePointer, place);
        InputFeed.PointerUp(Input.MousePointer, place);
        Step(3);
        Assert.IsType<LogWindow>(Dev.Current);
    }

    [Fact]
    public void WindowsAreDraggedMinimisedAndKeptOnTheScreen()
    {
        OpenConsole("^");
        Vector2 title = Find(Arbiscope.m_ArbiscopeVersion).Area.Centre, corner = Find("v").Area.Centre;
        DragMouse(title, title + new Vector2(150f, 0f));
        Press("v");
        // The window was moved by 150 while minimised, and opening it again must keep that shift.
        Assert.InRange(Find("^").Area.Centre.X - corner.X, 149f, 151f);

        // A spot level with "FPS" but just inside the left edge of the "^" button's column serves
        // as bare ground; dragging it moves the window back.
        Vector2 ground = Find("FPS").Area.Centre with { X = Find("^").Area.X + 2f };
        DragMouse(ground, ground - new Vector2(150f, 0f));
        Assert.InRange(Find("^").Area.Centre.X - corner.X, -1f, 1f);

        Screen.SetSize(500, 400);
        Step(3);
        Assert.All([Find("^"), Find("X"), Find("FPS")], control => Assert.True(Screen.SafeArea.Contains(control.Area.Centre)));
        DragMouse(Find("FPS").Area.Centre, Vector2.Zero);
        // The slider is pulled far past its lower end and stops at 10 frames per second.
        Assert.Equal(10, Application.TargetFrameRate);
    }

    [Fact]
    public void TheLogIsFilteredByPageAndTypeAndCopied()
    {
        // With no passage, messages stay in the console and must not reach the engine's log.
        Dev.Logs.Passage = eLogPassage.None;
        Arbiscope.Log("[Metrics] [Store] %s%n");
        var other = new Thread(() => Logger.Warning("array["));
        other.Start();
        // Joining makes sure that the message from the other thread is in the log before the next
        // one is written.
        other.Join();
        // A lone brace is not a valid format, but without arguments it has to be taken as plain
        // text.
        new ArbiscopeLogHandler().LogFormat(LogLevel.Error, null, "[Bundles] {broken");
        Assert.DoesNotContain(Logged, entry => entry.Message.Contains("Metrics"));

        OpenConsole("Console", "Pause", "Marker");
        Arbiscope.Log("lost");
        Press("Filter", "Error", "Metrics", "Console", "E-Mail Filter");

        // "lost" is absent as it was written while the log was paused, and the error because its
        // type was filtered out.
        Assert.Equal(["[Metrics] [Store] %s%n", "array[", ">>>   MARKER 0   <<<"], Shown.SkipWhile(label => label != "E-Mail Filter").Skip(1));
        Assert.Equal(GuiColours.Yellow, Find("array[").Colour);
        Assert.EndsWith("\n:<Log>[Metrics] [Store] %s%n\n:<Warning>array[\n:<Marker>>>>   MARKER 0   <<<", Application.Clipboard);
        Press("Filter", "Store", "Console");
        Assert.DoesNotContain("[Metrics] [Store] %s%n", Shown);
    }

    [Fact]
    public void AnErrorTellsWhereItWasLogged()
    {
        Logger.Warning("no stack");
        Logger.Error("on purpose");
        Step();
        ExpectError("on purpose");
        ConsoleLog[] entries = [.. Dev.Logs.Entries.TakeLast(2)];
        Assert.Equal("", entries[0].Stack);
        // The stack begins at the method that logged, without the logger's own frames. The warning
        // above has none.
        Assert.StartsWith($"at {typeof(ConsoleTests)}.{nameof(AnErrorTellsWhereItWasLogged)}", entries[1].Stack.TrimStart());
    }

    [Fact]
    public void TheLogKeepsTheLatestMessagesOnAtMost31Pages()
    {
        var book = new LogBook(3);
        // Only "[words]" opens a page; a bracket holding a sentence does not.
        book.CaptureLog(new ConsoleLog("Only [words] are tags, and not [a stack < its caller]", "", LogType.Log));
        Enumerable.Range(1, 31).ToList().ForEach(i => book.CaptureLog(new ConsoleLog($"[{i}]", "", LogType.Log)));

        // The book holds three entries, so the last three remain. "[words]" has taken bit 1, so
        // "[1]" gets bit 2 and "[30]" the last one, bit 31. Nothing is left for "[31]", which
        // falls back to bit 0.
        Assert.Equal([("[29]", 1 << 30), ("[30]", 1 << 31), ("[31]", 1)], book.Entries.Select(entry => (entry.Text, entry.Pages)));
        Assert.Equal("[31]", Assert.Single(book.Filtered).Text);
    }

    [Fact]
    public void AnErrorHaltsTheGameUntilItsPopupIsGoneButNotOverAWindow()
    {
        Arbiscope.ExceptionPopup(true, lHalt: true);
        Arbiscope.LogError("first");
        Step(2);
        Assert.Contains("first", Shown);
        Assert.Equal(0f, Time.Scale);

        // Opening the menu replaces the popup and lets time run again. The second error then finds
        // a window open and neither covers it nor halts the game.
        OpenConsole();
        Arbiscope.LogError("second");
        Assert.IsType<MenuWindow>(Dev.Current);
        Assert.Equal(1f, Time.Scale);
    }

    [Fact]
    public void ObjectsAreSwitchedOffAndMayBeDestroyedWhileListed()
    {
        Camera eye = Spawn<Camera>("Eye");
        Spawn<Camera>("Lens", eye.Transform);
        Spawn<Camera>("Zoom");
        OpenConsole("Hierarchy", "Eye", "Lens", "Lens");
        Assert.False(eye.Transform.GetChild(0).SceneObject.ActiveSelf);
        Assert.Equal(GuiColours.Red, Find("Lens", last: true).Colour);

        eye.Transform.GetChild(0).SceneObject.Destroy();
        Step(2);
        Assert.DoesNotContain("Lens", Shown);
        Press("X", "Objects", "Type:*", "Camera (3)");
        eye.SceneObject.Destroy();
        Press("Sort");
        // An object destroyed after it was listed stays as "NULL" and is sorted to the end.
        Assert.Equal(["Zoom", "NULL"], Shown[^2..]);
    }

    [Fact]
    public void TheOverlayMeasuresStepsAndStepsAsideForAScreenshot()
    {
        OpenConsole("Helper", "Time Controls", "Code Timers", "Screenshot", "Helpers");
        Arbiscope.FPSReset();
        Arbiscope.StartTimer(1);
        // 32 steps of 1/32 second make exactly one second: 32 frames per second and 1000
        // milliseconds on the timer.
        Step(32, dt: 1f / 32f);
        Arbiscope.EndTimer(1);
        Step();
        Assert.Equal(4, Shown.Count(text => text == "32.0"));
        Assert.Contains("T1:1000.000000", Shown);
        Arbiscope.FPSReset();
        Step(4, dt: 0.25f);
        Assert.Equal(4, Shown.Count(text => text == "4.0"));

        Press("II");
        double paused = Time.PreciseNow;
        Press(">I");
        // The single-step button must move a paused game on by one frame's time and no more.
        Assert.Equal(FrameTime, Time.PreciseNow - paused, 1e-5);

        List<bool> hiddenWhenWanted = [];
        // While a picture at double size is wanted, notes for each step whether the console has
        // drawn nothing. It must be hidden in the first such step and back in the second.
        Stepped += () => hiddenWhenWanted.AddRange(Screen.WantedScreenshot is (_, 2) ? [DebugGui.Finished == null] : []);
        Press("Take x2");
        Assert.Equal([true, false], hiddenWhenWanted);
    }

    [Theory]
    [InlineData(Arbiscope.eBehaviors.On, true)]
    [InlineData(Arbiscope.eBehaviors.Off, false)]
    public void APassiveConsoleKeepsTheLogUntilItIsDecidedOnce(Arbiscope.eBehaviors decision, bool lives)
    {
        Restart();
        // Has to be in place before Install, which then finds a console that is passive and waits
        // for a decision.
        AddFile("devtools/console.object", """{ "template": "devtools/framerate", "components": { "Arbiscope": { "m_State": "Passive" } } }""");
        DeveloperTools.SwitchOn();
        DeveloperTools.Install();
        Arbiscope.Log("early");
        OpenConsole();
        Assert.Null(Dev.Current);

        Arbiscope.State(decision);
        // Asks for the opposite at once; the first decision must hold. Only a console that was
        // switched on still has the early message.
        Arbiscope.State(lives ? Arbiscope.eBehaviors.Off : Arbiscope.eBehaviors.On);
        OpenConsole();
        Assert.Equal((lives, lives), (Dev.IsShown, Dev.Logs.Entries.Any(entry => entry.Text == "early")));
    }

    [Fact]
    public void CodeCanOpenTheFrameRateOverlayAndSwitchTheConsoleOff()
    {
        Arbiscope.ShowFPS();
        Step(2);
        Assert.IsType<HelperWindow>(Dev.Current);
        Assert.NotEmpty(Shown);

        Dev.SceneObject.AddComponent<CheatsController>();
        Step(2);
        Assert.Equal((false, false), (Dev.Enabled, Dev.SceneObject.ActiveSelf));
        Assert.Empty(Shown);
    }

    [Fact]
    public void TheFrameRateLineNeedsNoConsoleAndTakesNoClicks()
    {
        Restart();
        BuildTool.BuildInfo.SetValue(GameInfoKeys.AppDevelopmentDisplayFPS, "true");
        DeveloperTools.Install();
        // The first 61 steps last 1.9 seconds and still show zeros; after 61 more the average
        // reads 32.
        Step(61, dt: 1f / 32f);
        Assert.Equal(["Min: 0", "Avg: 0", "Max: 0"], Shown);
        Step(61, dt: 1f / 32f);
        InputFeed.PointerDown(Input.MousePointer, Find("Avg: 32").Area.Centre);
        Step();

        Assert.Null(Arbiscope.Instance);
        // The press on the line reaches the game, where it counts as held.
        Assert.True(Input.IsHeld(Key.MouseLeft));
    }

    [Fact]
    public void ASamplerSurvivesHavingNoRingAndASmallerOne()
    {
        var sampler = Spawn<EngineSmoothFramerate>();
        Step(5);
        // The size changes while the sampler runs: first after steps with none set, then up to 20
        // and down to 2. The measured rate must survive both changes.
        sampler.SampleSize = 20;
        Step(10);
        sampler.SampleSize = 2;
        Step(2);
        Assert.Equal(60f, sampler.Minimum, 0.1f);
    }

    /// <summary>
    /// The numbers are pairs of x and y. The point (5, 5) lies at two edges: as the second finger
    /// it can serve the edge still free, but coming first it leaves the next finger at (5, 300)
    /// without one of its own. A fourth finger spoils the gesture.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 300, 1275, 300, 600, 715)]
    [InlineData(true, 5, 300, 5, 5, 600, 715)]
    [InlineData(false, 5, 5, 5, 300, 600, 715)]
    [InlineData(false, 5, 300, 1275, 300, 600, 715, 600, 5)]
    public void ThreeFingersAtThreeEdgesAreTheGesture(bool opens, params int[] places) =>
        Assert.Equal(opens, OpeningWatch.IsGesture([.. places.Chunk(2).Select(place => new Vector2(place[0], place[1]))]));
}
