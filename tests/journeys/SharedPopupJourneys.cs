/*
 * Tests the popups shared by the ship and the runs: notices, questions, speech, timed cards and
 * hints, along with the typer that spells out their text. Popups are given Yes and No as
 * callbacks, which count into two fields, so a test can prove that an answer came exactly once.
 * ClosesOnce does this for popups closed by a button, and Shows checks how long a card stays. Most
 * tests end by looking at the stack, because a popup must take off itself and nothing else.
 */
namespace Tests;

public sealed class SharedPopupJourneys : GameTest
{
    /// <summary>
    /// Long and accented, to try the wrapping and the letters of each popup.
    /// </summary>
    private const string Longest = "Zimbler, os feijões fugiram de novo, a sopa esfriou e ninguém sabe onde foi parar a minha concha favorita!";

    private int m_Yes;
    private int m_No;

    private static UIManager Stack => UIManager.Instance;

    [Journey]
    public void Notices()
    {
        BootToShip();
        ClosesOnce<TextAlertPopup>("alert", "OK", popup => popup.InitialSetup(Longest, No));
        ClosesOnce<BetaPopup>("beta", "OK", popup => popup.InitialSetup(Longest, No));
        ClosesOnce<GenericMessagePopup>("message", "OK", popup => popup.InitialSetup(Longest, No));
        // The flag picks between two looks of the same popup, so both are pictured.
        ClosesOnce<ComingSoonPopup>("coming soon", "OK", popup => popup.InitialSetup(false, No));
        ClosesOnce<ComingSoonPopup>("well done", "OK", popup => popup.InitialSetup(true, No));
    }

    [Journey]
    public void Questions()
    {
        BootToShip();
        ClosesOnce<AreYouSurePopup>("are you sure", "No", popup => popup.InitialSetup(Longest, Yes, No));
        ClosesOnce<NotificationPopup>("reminders", "No", popup => popup.InitialSetup(Yes, No));
        Quest quest = QuestDataManager.Instance.AllQuests.First();
        Player.Open<SkipMissionPopup>(popup => popup.Setup(quest, Yes));
        Picture("skip mission");
        Player.Press(Key.Escape);
        // Escape and No must never count as a yes, nor switch the reminders on.
        Assert.Equal((0, false, 1), (m_Yes, Settings.Instance.WantsNotifications.Value, Stack.StackSize));

        Player.Open<AreYouSurePopup>(popup => popup.InitialSetup("?", Yes, No));
        Player.Click("Yes");
        // No set-up is passed this time. The three yeses expected below include this one, so the
        // callbacks given earlier still hold.
        Player.Open<NotificationPopup>();
        Player.Click("Yes");
        Player.Open<SkipMissionPopup>(popup => popup.Setup(quest, Yes));
        Player.Click("Skip");
        Assert.Equal((3, true, 1), (m_Yes, Settings.Instance.WantsNotifications.Value, Stack.StackSize));
    }

    [Journey]
    public void Speech()
    {
        BootToShip();
        ShipCharacter speaker = ShipHubController.Instance.GetCharacter(ShipHubController.ShipCharacters.AI)!;
        NarrativePopup popup = Player.Open<NarrativePopup>(speech => speech.InitialSetup(Longest, speaker, eVoiceEmotion.Panic, NarrativePopup.Position.Left, Yes));
        TextTyper typer = popup.GetComponentInChildren<TextTyper>()!;
        Player.Wait(1f);
        Picture("typing, left");
        Transform tail = popup.Transform.Find("Body")!.Find("Left")!;
        // The tail must point at the speaker: the speaker's place as seen by the ship's camera and
        // the tail's centre may differ by one pixel at most.
        Assert.Equal(ShipHubController.Instance.ShipCamera.WorldToScreen(speaker.Transform.Position).X, Canvas.PixelsOf(tail).Centre.X, tolerance: 1f);
        Assert.True(typer.IsTyping && speaker.IsTalking);
        // The first click only completes the text. The popup stays, while typing and talking both
        // stop.
        Player.ClickAt(0.5f, 0.5f);
        Player.Wait(0.5f);
        Picture("complete");
        Assert.Equal((true, false, false), (popup.OnStack, speaker.IsTalking, typer.IsTyping));

        // Its outro takes only itself off.
        Player.Press(Key.Escape);
        Player.Press(Key.Escape);
        // Another panel is pushed while the speech is on its way out. The two presses of Escape
        // must still give a single yes.
        Stack.Push<LoadingPopup>();
        Player.Wait(0.5f);
        Assert.Equal((1, false), (m_Yes, popup.OnStack));
        Assert.IsType<LoadingPopup>(Stack.TopPanel).PopSelf();

        // A click during the intro shows the words.
        Stack.Push<NarrativePopup>()!.InitialSetup("Hm.", null, eVoiceEmotion.Relaxed, NarrativePopup.Position.Right, Yes);
        // Two steps are few enough for the intro to be still running when the click comes.
        Step(2);
        Player.ClickAt(0.5f, 0.5f);
        Player.Wait(0.6f);
        Picture("nobody, right");
        // The count is still 1, so that click did not close the popup; OK does.
        Assert.Equal(1, m_Yes);
        Player.Click("OK");
        Player.Wait(0.5f);
        Assert.Equal((2, 1), (m_Yes, Stack.StackSize));
    }

    [Journey(EnglishOnly = true)]
    public void AMessageThatNeverEnds()
    {
        BootToShip();
        // A hundred letters without a break test the width, and 100,000 lines of 7 characters test
        // the length: 700,100 characters in all.
        string text = new string('W', 100) + string.Concat(Enumerable.Repeat("Beans!\n", 100_000));
        new ServerMessage_TaskShortcutData("", null!, default, text).DoClickActions(Yes);
        Player.WaitFor<NarrativePopup>();
        Player.Wait(1f);
        Player.ClickAt(0.5f, 0.5f);
        Player.Wait(0.3f);
        Picture("cut");
        Player.Click("OK");
        Player.WaitUntil(() => m_Yes == 1);
    }

    [Journey]
    public void Cards()
    {
        StartLevel();
        SceneObject volume = new("DashTip");
        volume.AddComponent<ShowTips>();
        // The trigger message is sent by hand with the volume's own collider, so the tip appears
        // without the hero having to run into it.
        volume.SendMessage(Physics.TriggerEntered, volume.AddComponent<BoxCollider>());
        Shows(Assert.IsType<TipPopup>(Stack.TopPanel), "tip", 3f);
        Shows(Stack.Push<SecretAlertPopup>()!, "secret", 2.5f);
        foreach (AwardTextPopup.AwardTypes type in Enum.GetValues<AwardTextPopup.AwardTypes>())
        {
            AwardTextPopup award = Stack.Push<AwardTextPopup>()!;
            award.InitialSetup(type, Yes);
            Shows(award, $"{type}", 2.5f);
        }

        // Only the award cards were given Yes, so there are two award types with one call each. A
        // new type would change this number.
        Assert.Equal(2, m_Yes);
        Player.Open<MessageBoardPopup>(board => board.UpdateMessageBoard(Longest));
        Picture("message board");
        Stack.Pop();
        Player.Open<AlignmentPopup>();
        Picture("alignment");
    }

    [Fact]
    public void TheSecretAlertLeavesThePanelThatCoversItsOutro()
    {
        BootToShip();
        SecretAlertPopup alert = Player.Open<SecretAlertPopup>();
        Player.WaitUntil(() => alert.CurrentState == IntroOutroPanel.PanelStates.Outro);
        // The cover arrives during the outro, when the alert is no longer the top panel. Taking
        // off the top one would remove the cover instead.
        LoadingPopup cover = Stack.Push<LoadingPopup>()!;
        Step();
        Assert.Equal((false, true), (alert.OnStack, cover.OnStack));
    }

    [Fact]
    public void AHintWaitsUnderAnotherPanelAndLeavesNoSlowTimeBehind()
    {
        BootToShip();
        TutorialPopup hint = Player.Open<TutorialPopup>(popup => popup.InitialSetup("Hop", null, 2f, Yes));
        Stack.Push<LoadingPopup>();
        // The hint is set up for 2 seconds but is covered for 3, and must neither leave nor call
        // back.
        Player.Wait(3f);
        Assert.Equal((true, 0.25f), (hint.OnStack, Time.Scale));
        // Clearing the stack closes the hint from outside: time goes back to full speed, without a
        // yes.
        Stack.ClearStack();
        Assert.Equal((1f, 0), (Time.Scale, m_Yes));
    }

    [Fact]
    public void ATyperShowsALetterAStepAndOnlyItsNewestTextCallsBack()
    {
        Label label = Spawn<Label>();
        TextTyper typer = label.SceneObject.AddComponent<TextTyper>();
        // The older text is replaced before it is finished, so its callback must never come.
        typer.SetText("An older text");
        typer.StartTyping(No);
        typer.SetText("<color=red>Beans</color>");
        typer.StartTyping(Yes);
        List<int> shown = [];
        while (typer.IsTyping)
        {
            shown.Add(label.VisibleLetters);
            Run(0.06f, dt: 0.06f);
        }

        Assert.Equal([0, 1, 2, 3, 4, 5], shown);
        Assert.Equal((1, 0, 0.25f), (m_Yes, m_No, typer.TypingTime));
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.1f)]
    public void ATyperTakesNoLongerInLongFrames(float frame)
    {
        TextTyper typer = Spawn<Label>().SceneObject.AddComponent<TextTyper>();
        typer.SetText("Ten beans and a Zimbler");
        typer.StartTyping(Yes);
        float seconds = 0f;
        for (; typer.IsTyping; seconds += frame)
        {
            Run(frame, dt: frame);
        }

        // The typer ends one letter's time after the last letter. It may be late by a frame and a
        // half: 0.03 seconds at frames of 0.02, and 0.15 at frames of 0.1.
        float due = typer.TypingTime + 0.05f;
        Assert.InRange(seconds, due - 0.001f, due + (1.5f * frame));
    }

    [Fact]
    public void ALocalizerHandsItsTextToTheTyperBesideIt()
    {
        AddFile("t/line.object", """{ "components": { "Label": {}, "TextTyper": {}, "UILocalizer": { "m_Id": "DashTip" } } }""");
        Label label = Content.Load<Label>("t/line")!.Copy();
        // The label already holds the whole text but shows none of it, so the localizer went
        // through the typer.
        Assert.Equal((Texts.Of(LocalisationEnum.DashTip), 0), (label.Text, label.VisibleLetters));

        RunUntil(() => label.VisibleLetters == label.LetterCount);
    }

    private void Yes() => m_Yes++;

    private void No() => m_No++;

    /// <summary>
    /// Opens the popup twice, closing it first with the button and then with Escape. The set-up
    /// must pass No as the closing callback, since two calls are expected.
    /// </summary>
    private void ClosesOnce<T>(string picture, string button, Action<T> setUp)
        where T : UIPanel
    {
        m_No = 0;
        Player.Open(setUp);
        Picture(picture);
        Player.Click(button);
        T popup = Player.Open(setUp);
        // The buttons are collected while the popup is open and invoked after Escape. Such late
        // clicks must not call back again.
        List<Button> buttons = [];
        popup.GetComponentsInChildren(buttons);
        Player.Press(Key.Escape);
        buttons.ForEach(late => late.OnClick.Invoke());
        Assert.Equal((2, 1), (m_No, Stack.StackSize));
    }

    /// <summary>
    /// The card must still be there 0.3 seconds before its time and be gone 0.3 after. For 2.5
    /// seconds it is checked at 0.6 + 1.6 = 2.2 and at 2.8.
    /// </summary>
    private void Shows(UIPanel card, string picture, float seconds)
    {
        Player.Play(0.6f);
        Picture(picture);
        Player.Play(seconds - 0.9f);
        Assert.True(card.OnStack);
        Player.Play(0.6f);
        Assert.False(card.OnStack);
    }
}
