namespace Zimbler.Data;

/// <summary>The providers of one file, in the order of its copies.</summary>
public sealed class FileProviderList : List<FileProvider>
{
    public bool Busy => Exists(provider => provider.Busy);

    public bool IsStale => Exists(provider => provider.IsStale);

    public void Load(string name) => ForEach(provider => provider.Load(name));

    public void Flush() => ForEach(provider => provider.Flush());

    /// <summary>Tells whether all that has been begun by now is complete, however much is begun after it.</summary>
    public Func<bool> WatchWorkSoFar()
    {
        var marks = ConvertAll(provider => (Provider: provider, provider.Begun));
        return () => marks.TrueForAll(mark => mark.Provider.Completed >= mark.Begun);
    }

    /// <summary>Every provider gets its turn, also after one has failed.</summary>
    public bool Save(string name) => this.Count(provider => provider.IsHeldBack || provider.Save(name)) == Count;
}
