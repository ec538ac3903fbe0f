/*
 * True once loading is complete, and also when there is no loading service.
 */
namespace Zimbler.Flow.Units;

public sealed class LoadingComplete() : ValueUnit<bool>("Result")
{
    protected override bool Read() => LoadingService.Instance is not { IsComplete: false };
}
