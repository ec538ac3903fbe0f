/*
 * Answers a constant true; no setting or permission is consulted.
 */
namespace Zimbler.Flow.Units;

public sealed class NotificationsAccepted() : ValueUnit<bool>("Accepted")
{
    protected override bool Read() => true;
}
