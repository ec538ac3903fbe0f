namespace Tests;

public sealed class StoryJourneys : StoryTest
{
    private int m_Beat;
    private int m_Pictures;
    private string? m_Sight;
    private double m_SeenSince;

    [Journey]
    [InlineData(1, 5)]
    [InlineData(6, 11)]
    [InlineData(12, 17)]
    [InlineData(18, 22)]
    public void Beats(int first, int last)
    {
        SaveBefore(first);
        (OnSight, Meanwhile) = (Show, ShowWhatPassesByItself);
        for (m_Beat = first; m_Beat <= last; m_Beat++)
        {
            m_Pictures = 0;
            Answered.Clear();
            BootInto(m_Beat);

            // With a click on the token and one on Play, no early beat takes more than eight.
            Assert.True(m_Beat > 7 || Answered.Count <= 6, string.Join(", ", Answered));
            Player.Wait(0.6f);
            Show("over");
            PlayOnTo(Math.Min(m_Beat + 1, LastBeat));
        }
    }

    /// <summary>The flight leads backwards: the planet that is passed comes into view.</summary>
    private static bool PassesAPlanet =>
        Map.GetCurrentPlanetInstance(1)!.Transform.Position.Z - Map.PlanetMenuCamera.Transform.Position.Z is > 30f and < 70f;

    private void Show(string what)
    {
        if (what != nameof(RewardPopup) && (what, Answered.LastOrDefault()) is not ("Locked Floor", "Locked Floor"))
        {
            Player.Wait(0.4f);
            Picture($"{m_Beat}.{++m_Pictures} {what}");
        }
    }

    /// <summary>Each of these is pictured once, when it has been there for a moment.</summary>
    private void ShowWhatPassesByItself()
    {
        string? sight = Top switch
        {
            MainObjectiveProgression => "goal",
            MessageBoardPopup => "note",
            NavigationHUD when m_Beat == 1 && !Map.CurrentSector.Planet.PersistentData.PlanetUnlocked => PassesAPlanet ? "flight" : null,
            NavigationHUD when Map.CurrentView == PlanetMenuController.View.Galaxy && Map.CurrentSector.Planet.PersistentData.PlanetUnlocked
                && m_Beat == (Map.CurrentSector.Planet.Index switch { 0 => 1, 1 => 12, _ => 17 }) => "planet",
            ShipHUD when Arrow != null && !Hub.TakesClicks => "pointed at",
            ShipHUD when m_Beat == LastBeat && Room("LastDoor").Unlocked && !Answered.Contains(nameof(ComingSoonPopup)) && Eye is { Y: > 12f, Z: > -100f } => "cheers",
            ShipHUD when m_Beat == LastBeat && !Room("LastDoor").Unlocked && Eye is { Y: > 30f and < 60f, Z: < -30f } => "descent",
            ShipHUD when !Hub.IsQuiet => null,
            ShipHUD { Strip.AreIconsVisible: true } when m_Beat == 3 => "icon",
            ShipHUD when m_Beat == 3 && Hub.SelectedRoom is TransporterRoom => "cloak",
            ShipHUD when m_Beat == 4 && GameProgress.GetCheckpoint(2) > 0f => "new hat",
            ShipHUD when m_Beat == 14 && Hub.SelectedRoom == Room("LastDoor") => Sight.Named("Locked Floor/Light").Count > 0 ? "light" : "no light",
            ShipHUD when Eye.Z < -100f => "whole ship",
            _ => null,
        };
        if (sight != m_Sight)
        {
            (m_Sight, m_SeenSince) = (sight, Clock.Seconds);
        }
        else if (sight != null && Clock.Seconds > m_SeenSince)
        {
            m_SeenSince = double.MaxValue;
            Show(sight);
        }
    }
}
