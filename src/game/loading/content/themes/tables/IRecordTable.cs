namespace Zimbler.Loading;

/// <summary>A table of a theme whose records placeholders can name.</summary>
internal interface IRecordTable
{
    IEnumerable<DetailDescriptorBase> Records { get; }
}
