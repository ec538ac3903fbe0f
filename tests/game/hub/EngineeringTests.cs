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
        Enter("Engineering");
        Player.Wait(2f);
        Clock.UtcNow += TimeSpan.FromMinutes(Lives.MinutesForLife / 2);
        Player.Wait(0.1f);
        Picture("three spent");
        Assert.Equal(("RRIIC", 1, ""), (Pods, Engineering.CurrentReadyTeleporter, ScreenText));
        Assert.Equal((true, Engineering), (Pilot.SceneObject.ActiveInHierarchy, Pilot.CurrentRoom));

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
