using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Puts up a message, and leaves it standing.</summary>
public sealed class ShowNarrativeMessageBoard : ActionUnit
{
    public ValueInput<string> Message { get; } = new("Message", "");

    protected override void Act() => Panels.Push<MessageBoardPopup>()?.UpdateMessageBoard(Message.Value);
}
