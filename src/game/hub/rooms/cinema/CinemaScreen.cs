namespace Zimbler.Hub;

/// <summary>The cinema's screen. Its action is complete when the advert and all its prizes are over.</summary>
public sealed class CinemaScreen : InRoomObject
{
    public Action<Action?>? AttemptToShowAd { private get; set; }

    public override void ShipClick()
    {
        base.ShipClick();
        AttemptToShowAd?.Invoke(RunActionCompleteCallback);
    }
}
