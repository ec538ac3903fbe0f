/*
 * Passes on the verdict of ServerTimeCheck on the device's local time.
 */
namespace Zimbler.Flow.Units;

public sealed class LocalTimeCorrect() : ValueUnit<bool>("Result")
{
    protected override bool Read() => ServerTimeCheck.LocalTimeIsCorrect;
}
