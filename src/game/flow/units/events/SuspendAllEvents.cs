/*
 * Suspends the events through their manager, so it takes no Event input and is no EventStep.
 */
namespace Zimbler.Flow.Units;

public sealed class SuspendAllEvents : ActionUnit
{
    protected override void Act() => EventManager.Instance.SuspendAllEvents();
}
