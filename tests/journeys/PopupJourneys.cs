/*
 * Walks through the popups for rating, lost connection and rewarded adverts by clicking their
 * buttons as a player would. Callbacks change local variables, which the asserts read afterwards
 * to show that the right button did its work.
 */
namespace Tests;

public sealed class PopupJourneys : GameTest
{
    [Journey]
    public void RateMe()
    {
        RateMePopup popup = Player.Open<RateMePopup>();
        Picture("asking");
        Player.Click("Close");
        Assert.False(popup.OnStack);
    }

    [Journey]
    public void Connection()
    {
        int tries = 0;
        string problem = LocalisationManager.Instance.GetLocalisation(LocalisationEnum.Level_Load_Failed);
        Player.Open<ConnectionPopup>(popup => popup.InitialSetup(problem, () => tries++, () => { }));
        Picture("two choices");
        Player.Click("Try Again");

        // With null for the second callback the popup offers one choice only. Trying again must
        // still count, which brings tries to 2.
        Player.Open<ConnectionPopup>(popup => popup.InitialSetup(problem, () => tries++, null));
        Picture("one choice");
        Player.Click("Try Again");
        Assert.Equal(2, tries);
    }

    [Journey]
    public void Adverts()
    {
        Player.Boot();
        List<string> names = [];
        // Stops at the first repeated title: after A, B, C, A there are 3 distinct names among 4.
        // The empty list counts as 0 and 0, so the loop starts.
        while (names.Distinct().Count() == names.Count)
        {
            bool rewarded = false;
            QzAdManager.Instance.ShowRewardedAd("Cinema", "Coins", () => rewarded = true, () => { });
            Player.WaitFor<LocalAdvertPanel>();
            names.Add(Player.Read("Title/Label"));
            Player.Wait(1.5f);
            Picture("running");
            Player.WaitUntil(() => Player.CanClick("Collect"));
            Picture("watched");
            Player.Click("Collect");
            Assert.True(rewarded);
        }

        // All had their turn before one came again.
        Assert.Equal(names[0], names[^1]);
        // More than two names, the last being a repeat, means at least two different adverts.
        Assert.True(names.Count > 2);
    }
}
