/*
 * Looks up the text of the chosen ID, which is _TextVersion unless the graph sets another.
 */
namespace Zimbler.Flow.Units;

public sealed class GetLocalisation() : ValueUnit<string>("Text")
{
    public ValueInput<LocalisationEnum> ID { get; } = new("ID", LocalisationEnum._TextVersion);

    protected override string Read() => Texts.Of(ID.Value);
}
