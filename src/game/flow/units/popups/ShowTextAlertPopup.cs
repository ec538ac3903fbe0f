/*
 * Opens a text alert with the message; the path goes on when the popup calls ContinueFlow.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowTextAlertPopup : ShowUIPanel
{
    public ValueInput<string> Message { get; } = new("Message", "");

    protected override void Await(GraphFlow flow) => Panels.Push<TextAlertPopup>()?.InitialSetup(Message.Value, ContinueFlow);
}
