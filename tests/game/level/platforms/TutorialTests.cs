/*
 * Checks the tutorial popups that slow the game while they are open. Start puts the given words
 * into row 1 of a short course, and IsShown tells whether such a popup is the top panel. Most
 * tests wait for it to open, close it in one way or another and then see that the time scale is
 * back and no listener is left. The pictures push the popups by hand instead.
 */
namespace Tests;

public sealed class TutorialTests : CourseTest
{
    private static bool IsShown => UIManager.Instance.TopPanel is TutorialPopup;

    [Journey]
    public void Pictures()
    {
        Start("");
        foreach (string topic in (string[])["steering", "sets", "beans", "shooting", "ripe", "switches", "moment", "buttons", "paint", "dash"])
        {
            TutorialPopup popup = UIManager.Instance.Push<TutorialPopup>()!;
            popup.InitialSetup(LocalisationManager.Instance.GetLocalisation($"Tutorial_{topic}"), Content.Load<SceneObject>($"ui/tutorials/{topic}"), 9, null);
            Run(topic == "ripe" ? 1.6f : 0.85f);
            Picture(topic);
            // Each popup is closed before the next one is pushed, so they don't pile up.
            popup.ClosePopup();
        }
    }

    [Fact]
    public void ItSlowsTheGameForItsSecondsWhileThePlayerSteersOn()
    {
        Start("tutorial:steering,5", next: "Normal 5");
        Player.PlayUntil(() => IsShown);
        // The seconds are measured in unscaled time; at a scale of 0.25 the game's own clock would
        // show only 1.25 of the 5.
        float opened = Time.UnscaledNow;
        Assert.Equal(0.25f, Time.Scale);

        Player.PlayUntil(() => !IsShown);

        Assert.Equal(5, Time.UnscaledNow - opened, 0.1f);
        // Row 2 lies off the middle at 5, so reaching it shows that steering worked while the
        // popup was open.
        Assert.Equal((1f, 2), (Time.Scale, Track.RowCurrentIndex));
    }

    [Fact]
    public void ItsButtonClosesIt()
    {
        Start("tutorial:sets,9");
        RunUntil(() => IsShown);
        Run(0.6f);

        Player.Click("Close");

        Assert.Equal((false, 1f), (IsShown, Time.Scale));
    }

    [Fact]
    public void OneThatAsksForASkillClosesWithIt()
    {
        Start("tutorial:dash,9 until-skill");
        RunUntil(() => IsShown);
        Run(0.4f);
        // A popup that waits for a skill offers no button to close it.
        Assert.False(Player.CanClick("Close"));

        Player.Press(Key.W);

        Assert.Equal((false, 1f), (IsShown, Time.Scale));
        // A delegate without subscribers is null, so this shows that the popup has taken its
        // listener away.
        Assert.Null(ZimbleSkill.ActionSkillSwipe);
    }

    [Fact]
    public void ADeathLeavesNeitherSlowTimeNorAListenerBehind()
    {
        // Sixty seconds outlast him: the next disc is 20 to the side and nobody steers, so only
        // his death can close the popup.
        Start("tutorial:dash,60 until-skill", next: "Small 20");
        RunUntil(() => IsShown);

        RunUntil(() => !IsShown);

        Assert.Equal(PlayerController.eState.Damaged, Hero.PlayerState);
        Assert.NotEqual(0.25f, Time.Scale);
        Assert.Null(ZimbleSkill.ActionSkillSwipe);
    }

    [Fact]
    public void ALevelThatHasBeenPlayedShowsNone()
    {
        Start("tutorial:sets");
        // The level is marked as played after it has started but before he comes to the popup's
        // row.
        Track.CurrentLevelField!.PersistentData.LevelPlayed = true;

        // Row 2 lies behind the tutorial, and reaching it ends the wait when nothing appears.
        Player.PlayUntil(() => IsShown || Track.RowCurrentIndex == 2);

        Assert.False(IsShown);
    }

    [Fact]
    public void ADashTipVolumeShowsOneTip()
    {
        Start("dash-tip");

        Player.PlayUntil(() => UIManager.Instance.TopPanel is TipPopup);
        // The extra half second gives a second tip the time to show itself.
        Player.Play(0.5f);

        Assert.Single(Player.Texts, Texts.Of(LocalisationEnum.DashTip));
    }

    private void Start(string words, string next = "Wide") => Play($"* run meadows\nStartLine\nWide {words}\n{next}\nWide\nWide\nWide\nWide\nFinish");
}
