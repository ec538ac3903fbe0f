namespace Tests;

public sealed class ShipTextTests : ShipTest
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

    /// <summary>The whole ship, with lives beyond the pods and with stands that have sold out.</summary>
    [Fact]
    public void EverySignFollowsTheLanguageAtOnce()
    {
        Board(Save.Finished, () => LivesManager.Instance.IncreaseLives(2));
        WaitUntilFree();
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
