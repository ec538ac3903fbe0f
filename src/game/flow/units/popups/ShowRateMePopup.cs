/*
 * Opens the rating popup and hands it ContinueFlow, so the path waits for its call.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowRateMePopup : ShowUIPanel
{
    protected override void Await(GraphFlow flow) => Panels.Push<RateMePopup>()?.InitialSetup(ContinueFlow);
}
