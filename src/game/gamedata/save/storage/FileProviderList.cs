namespace Zimbler.Data;

/// <summary>The providers of one file, in the order of its copies.</summary>
public sealed class FileProviderList : List<FileProvider>
{
    public bool Busy => Exists(provider => provider.Busy);

    public bool IsStale => Exists(provider => provider.IsStale);

    public void Load(string name) => ForEach(provider => provider.Load(name));

    /// <summary>Every provider gets its turn, also after one has failed.</summary>
    public bool Save(string name) => this.Count(provider => provider.IsHeldBack || provider.Save(name)) == Count;
}
