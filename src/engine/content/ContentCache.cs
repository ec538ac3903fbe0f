using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>What one world has read, by file. Only files that the source lists are read, so no path leads out of it.</summary>
internal sealed class ContentCache(BundledContentSource source)
{
    /// <summary>A level and the way to the next are two rounds, so a planet is kept while its guest is away for a level or two.</summary>
    private const int RoundsKept = 8;

    private readonly Dictionary<string, (JsonElement? Json, long Stamp)> m_Documents = [];
    private readonly ConcurrentDictionary<string, (JsonElement? Json, long Stamp)> m_ReadAhead = new();
    private readonly Dictionary<string, SceneObject> m_Templates = [];
    private readonly Dictionary<string, Asset> m_Assets = [];
    private readonly Dictionary<string, HashSet<string>> m_UsersByFile = [];
    private readonly Stack<string> m_Reading = [];
    private readonly HashSet<string> m_Missed = [];
    private readonly Dictionary<string, int> m_LastUse = [];
    private long m_Version = source.Version;
    private int m_Round;

    public BundledContentSource Source => source;

    public IEnumerable<Asset> Assets => m_Assets.Values;

    public SortedSet<string> Files { get; private set; } = new(source.List(), StringComparer.Ordinal);

    /// <summary>Whether a missing file is reported at every place that names it, and not only at the first.</summary>
    public bool TellsEveryMiss { get; set; }

    public bool IsFirstMiss(string path) => m_Missed.Add(path) || TellsEveryMiss;

    /// <summary>None when the file is missing or no JSON; the latter is reported.</summary>
    public JsonElement? Document(string file)
    {
        NoteUse(file);
        if (!m_Documents.TryGetValue(file, out var document) && Files.Contains(file))
        {
            m_Documents[file] = document = m_ReadAhead.TryRemove(file, out var ahead) && ahead.Stamp == source.Stamp(file)
                ? ahead
                : (Parse(file), source.Stamp(file));
        }

        return document.Json;
    }

    /// <summary>Reads all files, and looks up what they can name, on other threads. The main thread then waits for neither.</summary>
    public Task ReadAhead()
    {
        var types = Task.Run(() =>
        {
            CallableMethods.ExistsAnywhere("");
            foreach (Type type in ContentTypes.DerivedFrom(typeof(EngineObject)))
            {
                AuthoredMember.Of(type);
            }
        });
        string[] files = [.. Files.Where(file => ContentTypes.IsJson(Path.GetExtension(file)))];
        var hands = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        var documents = Task.Run(() => Parallel.ForEach(files, hands, file =>
        {
            long stamp = source.Stamp(file);
            try
            {
                m_ReadAhead[file] = (JsonElement.Parse(source.Read(file) ?? "", Content.JsonOptions), stamp);
            }
            catch (JsonException)
            {
                // Whoever needs the file reads it again, and reports it.
            }
        }));
        return Task.WhenAll(types, documents);
    }

    public SceneObject? Template(string file)
    {
        NoteUse(file);
        if (!m_Templates.TryGetValue(file, out SceneObject? template) && Document(file) is { } json)
        {
            // It is listed before its fields are filled, so that references may run in circles.
            m_Reading.Push(file);
            var builder = new ObjectBuilder(file);
            m_Templates[file] = template = builder.BuildTemplate(json);
            builder.FillFields();
            m_Reading.Pop();
        }

        return template;
    }

    public Asset? Asset(string file, Type stored)
    {
        NoteUse(file);
        if (m_Assets.TryGetValue(file, out Asset? asset) || Document(file) is not { } json)
        {
            return asset;
        }

        ValueReader.Guard(problem => Content.Report(file, problem), "", () => asset = (Asset)ValueReader.Instantiate(json, stored));
        if (asset is not null)
        {
            asset.Path = Path.ChangeExtension(file, null);
            asset.Name = Path.GetFileName(asset.Path);
            m_Assets[file] = asset;
            Fill(asset, file, json);
        }

        return asset;
    }

    /// <summary>Renews the files that are new or changed, and all that name them: a shape is built from those that it includes.</summary>
    public void Refresh()
    {
        long version = source.Version;
        if (m_Version == version)
        {
            return;
        }

        m_Version = version;
        SortedSet<string> before = Files;
        Files = new SortedSet<string>(source.List(), StringComparer.Ordinal);
        IEnumerable<string> changed = m_Documents.Where(known => known.Value.Stamp != source.Stamp(known.Key)).Select(known => known.Key);
        Renew([.. changed.Union(Files.Except(before))]);
    }

    public void Mount(Dictionary<string, string> archive)
    {
        source.Mount(archive);
        FollowArchives();
    }

    public void Unmount(Dictionary<string, string> archive)
    {
        source.Unmount(archive);
        FollowArchives();
    }

    // It does not look at the disk, because bundles come and go in the middle of play.
    private void FollowArchives()
    {
        SortedSet<string> before = Files;
        Files = new SortedSet<string>(source.Join([.. before.Where(file => !source.IsBundled(file))]), StringComparer.Ordinal);

        // What has left is forgotten, and not renewed: all that was made from it stays as it is.
        foreach (string file in before.Except(Files))
        {
            m_Documents.Remove(file);
            m_Templates.Remove(file);
            m_Assets.Remove(file);
        }

        Renew([.. Files.Except(before)]);
    }

    private void Renew(List<string> stale)
    {
        for (int i = 0; i < stale.Count; i++)
        {
            m_Documents.Remove(stale[i]);
            m_Templates.Remove(stale[i]);
            stale.AddRange([.. m_UsersByFile.GetValueOrDefault(stale[i], []).Except(stale)]);
        }

        foreach (string file in stale)
        {
            if (m_Assets.TryGetValue(file, out Asset? asset) && Document(file) is { } json)
            {
                object defaults = Activator.CreateInstance(asset.GetType(), nonPublic: true)!;
                foreach (AuthoredMember member in AuthoredMember.Of(asset.GetType()).Values)
                {
                    member.Set(asset, member.Get(defaults));
                }

                Fill(asset, file, json);
            }
        }
    }

    /// <summary>Begins a new round, and lets go of what nobody has asked for in many, unless something still refers to it after the collection.</summary>
    public void ReleaseUnused(Action collect)
    {
        m_Round++;
        List<(string File, WeakReference Asset)> doubtful = [.. TakeUnused(m_Templates), .. TakeUnused(m_Assets)];
        collect();
        foreach ((string file, WeakReference reference) in doubtful)
        {
            switch (reference.Target)
            {
                case SceneObject template:
                    m_Templates[file] = template;
                    break;
                case Asset asset:
                    m_Assets[file] = asset;
                    break;
                default:
                    m_Documents.Remove(file);
                    break;
            }
        }
    }

    public void DestroyAll()
    {
        foreach (SceneObject template in m_Templates.Values)
        {
            template.MarkDestroyed();
        }

        foreach (Asset asset in m_Assets.Values)
        {
            asset.IsDestroyed = true;
        }
    }

    // On its own, so that no forgotten local keeps anything alive.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<(string File, WeakReference Asset)> TakeUnused<T>(Dictionary<string, T> things)
        where T : EngineObject
    {
        List<(string File, WeakReference Asset)> unused = [];
        foreach ((string file, T thing) in things)
        {
            if (m_Round - m_LastUse.GetValueOrDefault(file) > RoundsKept)
            {
                unused.Add((file, new WeakReference(thing)));
                things.Remove(file);
            }
        }

        return unused;
    }

    private void NoteUse(string file)
    {
        m_LastUse[file] = m_Round;
        if (m_Reading.TryPeek(out string? user))
        {
            m_UsersByFile.TryAdd(file, []);
            m_UsersByFile[file].Add(user);
        }
    }

    private void Fill(Asset asset, string file, JsonElement json)
    {
        void Report(string problem) => Content.Report(file, problem);
        m_Reading.Push(file);
        ValueReader.Guard(Report, "", () => new ValueReader(Report).Fill(asset, json, ""));
        m_Reading.Pop();
    }

    private JsonElement? Parse(string file)
    {
        string text = source.Read(file) ?? "";
        try
        {
            return JsonElement.Parse(text, Content.JsonOptions);
        }
        catch (JsonException exception)
        {
            Content.Report(file, JsonErrors.Describe(exception, text));
            m_Missed.Add(Path.ChangeExtension(file, null));
            return null;
        }
    }
}
