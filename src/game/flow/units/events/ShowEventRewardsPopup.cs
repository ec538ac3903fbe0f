/*
 * Opens the rewards popup for the event and hands it the continuation, so the popup decides when
 * the path goes on.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowEventRewardsPopup : EventStep
{
    protected override void Begin(EventBase liveEvent, Action goOn) => Panels.Push<EventRewardsPopup>()?.InitialSetup(liveEvent, goOn);
}
