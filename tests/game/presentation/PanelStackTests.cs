/*
 * Drives the panel stack of PanelTest and compares the callbacks its panels record. Push, Pop and
 * ClearStack call the pushed and popped callbacks at once, while show, hide, focus and blur wait
 * for the next frame, which Told() steps. A test therefore makes its changes, calls Told() and
 * reads one line of calls in order. A Told() whose answer is ignored only discards what came
 * before.
 */
namespace Tests;

public sealed class PanelStackTests : PanelTest
{
    [Fact]
    public void APopupTakesTheFocusAndGivesItBack()
    {
        TestPage page = Stack.Push<TestPage>()!;
        // Push returns the panel still switched off; the frame stepped by Told() shows it.
        Assert.False(page.SceneObject.ActiveInHierarchy);
        Assert.Equal("page.pushed page.show page.focus", Told());

        Stack.Push<TestNote>();
        Assert.Equal("note.pushed note.show page.blur note.focus", Told());
        // The note is not full screen, so the page below loses the focus but stays visible.
        Assert.True(page.SceneObject.ActiveInHierarchy);

        Stack.Pop();
        Assert.Equal("note.popped page.focus", Told());
        // A settled stack tells its panels nothing in a further frame.
        Assert.Equal("", Told());
    }

    [Fact]
    public void AFullScreenPanelHidesThoseBelowUntilItIsPopped()
    {
        TestPage page = Stack.Push<TestPage>()!;
        TestNote note = Stack.Push<TestNote>()!;
        Told();

        // The pool keeps one page and that one is in use, so the push has to make another
        // instance.
        Assert.NotSame(page, Stack.Push<TestPage>());
        Assert.Equal("page.pushed note.hide page.hide page.show page.focus", Told());
        Assert.False(note.SceneObject.ActiveInHierarchy);

        Stack.Pop();
        Assert.Equal("page.popped page.show note.show note.focus", Told());
        // Showing the lower panels again must keep their order as siblings: page first, note after
        // it, as on the stack.
        Assert.Equal([page.Transform, note.Transform], [page.Transform.Parent!.GetChild(0), page.Transform.Parent.GetChild(1)]);
    }

    [Fact]
    public void APanelTakesOnlyItselfOffWhereverItLiesAndOnce()
    {
        TestNote note = Stack.Push<TestNote>()!;
        TestPage page = Stack.Push<TestPage>()!;
        Told();

        // The tuple is evaluated from left to right: the first call takes the note off, the second
        // finds it gone and answers false.
        Assert.Equal((true, false), (note.PopSelf(), note.PopSelf()));

        // The page came in the same frame and covers the note, so the note was never shown and
        // gets no hide or blur.
        Assert.Equal("note.popped", Told());
        Assert.Equal((page, 1), (Stack.TopPanel, Stack.StackSize));
    }

    [Fact]
    public void APendingCloseRunsUnderOtherPanelsAndDoesNotReachTheNextUse()
    {
        TestPage page = Stack.Push<TestPage>()!;
        page.PopSelfAfter(0.5f);
        Stack.Pop();
        // The page comes back from the pool as the same instance. Its close was due after 0.5 s,
        // so a timer left from the first use would fire within the 1 s that follows.
        Assert.Same(page, Stack.Push<TestPage>());
        Run(1f);
        Assert.True(page.OnStack);

        page.PopSelfAfter(0.5f);
        TestPage cover = Stack.Push<TestPage>()!;
        // Here the page stays on the stack, hidden under the cover, and its close must still run.
        // Only the cover is left.
        Run(1f);
        Assert.Equal((cover, 1), (Stack.TopPanel, Stack.StackSize));
    }

    [Fact]
    public void APanelPoppedInTheFrameOfItsPushNeverShows()
    {
        Stack.Push<TestPage>();
        Stack.Push<TestNote>();
        Stack.ClearStack();

        // No frame passes between the pushes and the clearing, so neither show nor focus is told.
        // The panels are popped from the top down.
        Assert.Equal("page.pushed note.pushed note.popped page.popped", Told());
        Assert.Null(Stack.TopPanel);
    }

    [Theory]
    [InlineData("show", "note.pushed note.show note.popped page.pushed page.show page.focus")]
    [InlineData("focus", "note.pushed note.show note.focus note.popped page.pushed page.show page.focus")]
    public void ChangesMadeByCallbacksAreSettledInTheSameFrame(string callback, string expected)
    {
        // The reaction is set once Push has returned, so it misses "pushed" and first runs in the
        // frame stepped by Told(). The one Step there must also show and focus the page pushed
        // from inside the callback.
        Stack.Push<TestNote>()!.Reaction = call =>
        {
            if (call == callback)
            {
                Stack.Pop();
                Stack.Push<TestPage>();
            }
        };

        Assert.Equal(expected, Told());
    }

    [Fact]
    public void ThePoolKeepsItsCountAndDestroysTheRest()
    {
        TestNote[] notes = [Stack.Push<TestNote>()!, Stack.Push<TestNote>()!, Stack.Push<TestNote>()!];

        Stack.ClearStack();

        // The pool holds two notes. Clearing starts at the top, so the third and second note fill
        // it, and the first, popped last, is destroyed and equals null.
        Assert.Equal([true, false, false], notes.Select(note => note == null));
        Assert.Contains(Stack.Push<TestNote>(), notes);
    }

    [Fact]
    public void MisuseIsLoggedAndLeavesAWorkingStack()
    {
        Stack.Pop();
        ExpectError("currently empty");

        // Only the exact class counts.
        Assert.Null(Stack.Push<RecordingPanel>());
        ExpectError("could not be found in the UIPanels list");
        ExpectError("Could not push UIPanel of type RecordingPanel");

        Stack.Push<TestNote>();
        // Destroying the object goes round Pop. The next frame drops the dead entry, without a
        // popped callback, and shows the note as the new top.
        Stack.Push<TestPage>()!.SceneObject.Destroy();
        Assert.Equal("note.pushed page.pushed note.show note.focus", Told());
        ExpectError("Detected null element");
        Assert.Equal(1, Stack.StackSize);
    }

    [Fact]
    public void AnIntroOutroPanelFollowsItsAnimationsEveryTimeItIsUsed()
    {
        // The pool keeps one greeting, so the second round shows that a used panel starts again
        // from its intro.
        for (int use = 0; use < 2; use++)
        {
            TestGreeting greeting = Stack.Push<TestGreeting>()!;
            Step();
            // The end of the outro is signalled too early, during the intro, and must change
            // nothing.
            greeting.Transform.Find("Outro")!.SceneObject.SetActive(true);
            Assert.Equal(("", IntroOutroPanel.PanelStates.Intro), (Told(), greeting.CurrentState));

            Run(0.5f);
            // The intro clip has switched this object on after 0.2 s already, so the repeated call
            // must not start the active state again.
            greeting.Transform.Find("Intro")!.SceneObject.SetActive(true);
            Assert.Equal("active", Told());

            greeting.PanelOutro();
            Run(0.5f);
            // The 0 is the stack size at the moment of the call: the panel is off the stack before
            // its inactive state starts.
            Assert.Equal("inactive.0", Told());
        }
    }

    [Fact]
    public void AnAnimationThatEndsClosesItsOwnPanelAndNotTheOneAbove()
    {
        // Out takes 0.2 s and then moves on to Gone. The checks at 0.1 s and 0.4 s lie on either
        // side of that end.
        AddFile("test/leaving.animator", """
            { "Layers": [{
              "States": [{ "Name": "Out", "Clip": { "Tracks": { ":scale": "0: 1 | 0.2: 0" } }, "Behaviours": [{ "$type": "ClosePopupAnimationState" }] },
                         { "Name": "Gone" }],
              "Transitions": [{ "From": "Out", "AtEnd": true, "To": "Gone" }] }] }
            """);
        AddFile("test/card.object", """{ "components": { "Animator": { "Machine": "test/leaving" } } }""");
        TestNote leaving = Stack.Push<TestNote>()!;
        TestNote above = Stack.Push<TestNote>()!;
        // The animator hangs under the lower panel, so closing whatever is on top would remove the
        // wrong one.
        Content.Load<SceneObject>("test/card")!.Copy(leaving.Transform);

        Run(0.1f);
        Assert.True(leaving.OnStack);
        Run(0.3f);
        Assert.Equal((false, true), (leaving.OnStack, above.OnStack));
    }

    [Fact]
    public void TheInputLockIsGivenOncePerFrame()
    {
        Assert.Equal([true, false], [UserInputLock.AttemptLock(), UserInputLock.AttemptLock()]);
        // A new frame makes the lock available again; nothing has to release it.
        Step();
        Assert.True(UserInputLock.AttemptLock());
    }
}
