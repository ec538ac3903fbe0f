namespace Tests;

public sealed class EngineeringTests : CrewTest
{
    private static EngineeringRoom Engineering => Hub.GetShipRoom<EngineeringRoom>()!;

    private static LivesManager Lives => LivesManager.Instance;

    private static string ScreenText => Engineering.Transform.Find("Body/Screen/Text")!.GetComponent<Label>()!.Text;

    /// <summary>The first letter of each pod's state, from the left.</summary>
    private static string Pods => string.Concat(Engineering.Transform.Find("Body/Pods")!.Children[1..].ToArray().Select(pod => $"{pod.GetComponent<ShipTeleporter>()!.CurrentState}"[0]));

    [Journey]
    public void LivesComeBack()
    {
        Board(Save.Finished, () => Spend(3));
        WaitUntilFree();
        Enter("Engineering");
        Player.Wait(2f);
        Clock.UtcNow += TimeSpan.FromMinutes(Lives.MinutesForLife / 2);
        Player.Wait(0.1f);
        Picture("three spent");
        Assert.Equal(("RRIIC", 1, ""), (Pods, Engineering.CurrentReadyTeleporter, ScreenText));

        Clock.UtcNow += TimeSpan.FromMinutes(Lives.MinutesForLife / 2);
        Player.Wait(0.1f);
        Assert.Equal("RRICR", Pods);

        Lives.IncreaseLives(4);
        Player.Wait(1.5f);
        Picture("extra");
        Assert.Equal(("RRRRR", Texts.Of(LocalisationEnum.ExtraLives, "2")), (Pods, ScreenText));

        Lives.StartInfiniteLives(65.16f);
        Player.Wait(0.1f);
        Picture("endless");
        Assert.EndsWith("\n01:05:09", ScreenText);
        Assert.Equal(TimespanExtension.FormatNumber(LocalisationEnum.Hour, LocalisationEnum.Hours, 1), Player.Read("Lives/Endless"));
    }

    [Journey]
    public void AfterALostLife()
    {
        Board(Save.Finished);
        Player.GoDown();
        Player.Die();
        Player.WaitFor<ContinuePopup>();
        Player.Click("Home");
        Player.WaitUntil(() => Hub != null && Pods == "RRRRC");
        Assert.Equal((Engineering, true), (Hub.SelectedRoom, Hub.IsInView));
        Player.Wait(0.5f);
        Picture("stepping out");
        Player.Wait(0.7f);
        Picture("dark");
        Assert.Equal("RRRRC", Pods);

        WaitUntilFree();
        Player.Wait(0.5f);
        Picture("at home");
        Assert.Equal((Room("Cockpit"), Room("Cockpit")), (Hub.SelectedRoom, Pilot.CurrentRoom));
    }

    [Fact]
    public void AClickSendsZimblerHomeAtOnce()
    {
        Board(Save.Finished, () => Spend(2));
        Player.WaitUntil(() => Pilot.SceneObject.ActiveInHierarchy);
        Player.ClickAt(0.5f, 0.5f);
        Player.Wait(0.7f);
        Assert.True(IsFree);
        Assert.Equal((Room("Cockpit"), "RRRIC"), (Pilot.CurrentRoom, Pods));
    }

    /// <summary>After a level the map opens by itself, and the ship comes only later.</summary>
    [Fact]
    public void BehindTheMapHeWaitsUntilTheShipIsSeen()
    {
        Board(Save.Finished);
        Spend(1);
        Preferences.SetInt("GoPlanet", 1);
        Player.Quit();
        Player.Launch();
        Player.WaitUntil(() => PlanetMenuController.Instance is { AcceptsInput: true });
        Player.Wait(1f);
        Assert.Equal("RRRRR", Pods);

        while (PlanetMenuController.Instance.IsOpen)
        {
            Player.Press(Key.Escape);
            Player.Wait(1f);
        }

        Player.WaitUntil(() => Pods != "RRRRR");
        Assert.Equal((Engineering, true), (Hub.SelectedRoom, Hub.IsInView));
        WaitUntilFree();
        Assert.Equal(Room("Cockpit"), Pilot.CurrentRoom);
    }

    [Fact]
    public void ThePodsMirrorTheLivesWhateverTheSaveSays()
    {
        Board(Save.Finished);
        var dice = new Random(7);
        for (int round = 0; round < 300; round++)
        {
            int lives = Lives.NumberOfLives = dice.Next(9);
            GameProgress.Instance.LivesSpentSinceTeleporterUpdate = dice.Next(9);
            if (round % 3 == 0)
            {
                (Engineering.CurrentReadyTeleporter, Engineering.CurrentChargingTeleporter) = (dice.Next(-2, 9), dice.Next(-2, 9));
                GameProgress.Instance.GetTeleporterUserData($"Teleporter{dice.Next(5)}").State = new[] { "", "Charging", "Inactive", "7" }[dice.Next(4)];
            }

            Engineering.UpdateTeleporters(direct: true);
            Assert.Equal((Math.Min(lives, 5), lives < 5 ? 1 : 0), (Pods.Count('R'), Pods.Count('C')));
        }
    }

    [Fact]
    public void ZimblerComesBackAlsoWhenHisLivesHaveRefilledMeanwhile()
    {
        Board(Save.Finished, () =>
        {
            Spend(2);
            Lives.IncreaseLives(2);
        });
        WaitUntilFree();
        Assert.Equal((true, "RRRRR", 0), (Pilot.SceneObject.ActiveInHierarchy, Pods, GameProgress.Instance.LivesSpentSinceTeleporterUpdate.Value));
    }

    [Fact]
    public void APodOnACanvasRisesAndKeepsWhatItHasSwitchedOn()
    {
        SceneObject pod = MakeObject("""
            { "components": { "UITeleporter": { "m_TeleporterMoveObject": "./Light", "m_StartTeleporterHeight": 10, "m_EndTeleporterHeight": 50, "m_ActiveObjects": [
                { "m_Object": "./Full", "m_ThresholdDirection": "EqualTo", "m_Threshold": 1 }, { "m_Object": "./Half", "m_ThresholdDirection": "GreaterThan", "m_Threshold": 0.5 }] } },
              "children": [{ "name": "Light", "template": "ui/element", "at": [3, 0] }, { "name": "Half", "active": false }, { "name": "Full", "active": false }] }
            """);
        pod.GetComponent<UITeleporter>()!.SetTeleporterCharge(0.75f);
        pod.GetComponent<UITeleporter>()!.SetTeleporterCharge(0.25f);

        Assert.Equal(new Vector2(3f, 20f), pod.GetComponentInChildren<RectTransform>()!.Position);
        Assert.Equal([true, true, false], pod.Transform.Children.ToArray().Select(child => child.SceneObject.ActiveSelf));
    }

    private static void Spend(int lives)
    {
        for (int life = 0; life < lives; life++)
        {
            Lives.SpendLife();
        }
    }
}
