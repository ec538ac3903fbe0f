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
            BootInto(m_Beat);
            Player.Wait(0.6f);
            Show("over");
            PlayOnTo(Math.Min(m_Beat + 1, LastBeat));
        }
    }

    private void Show(string what)
    {
        if (what is not (nameof(RewardPopup) or nameof(RateMePopup)))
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
            ShipHUD when Arrow != null && !Hub.TakesClicks => "pointed at",
            ShipHUD when !Hub.IsQuiet => null,
            ShipHUD when m_Beat == 3 && Hub.SelectedRoom is TransporterRoom => "cloak",
            ShipHUD when m_Beat == 14 && Hub.SelectedRoom == Room("LastDoor") => "door",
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
