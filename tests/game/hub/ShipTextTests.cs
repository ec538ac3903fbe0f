namespace Tests;

public sealed class ShipTextTests : GuestTest
{
    private static IEnumerable<(string Place, string Text)> Signs
    {
        get
        {
            List<Label> labels = [];
            Hub.GetComponentsInChildren(labels);
            return labels.Select(label => (PlaceOf(label.Transform), label.Text)).Order();
        }
    }

    /// <summary>The whole ship, with lives beyond the pods and a guest beside it.</summary>
    [Fact]
    public void EverySignFollowsTheLanguageAtOnce()
    {
        Clock.UtcNow = WeekOf(EventID.A01);
        Board(Save.Finished, () =>
        {
            LivesManager.Instance.IncreaseLives(2);
            Event(EventID.A01).EventInProgress = true;

            // The story hangs up a label of its own.
            GameProgress.SetCheckpoint(0, 22);
        });
        Settle();
        (string, string)[] english = [.. Signs];
        Player.Click("Settings");
        Player.Click("Language");
        Player.Click("Close");
        WaitUntilFree();
        (string, string)[] changed = [.. Signs];
        Player.Quit();
        BootToShip();
        WaitUntilFree();

        Assert.Equal(Signs, changed);
        Assert.NotEqual(english, changed);
        Assert.Contains(changed, sign => sign.Item2 == Texts.Of(LocalisationEnum.ExtraLives, "2"));
    }

    private static string PlaceOf(Transform place) => place.Parent is { } above ? $"{PlaceOf(above)}/{place.SceneObject.Name}" : "";
}
