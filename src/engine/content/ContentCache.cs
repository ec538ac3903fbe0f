using System.Text.Json;

namespace Engine;

/// <summary>What one world has read so far, by file. Only files that the source lists are read, so no path leads out of it.</summary>
internal sealed class ContentCache(IContentSource source)
{
    private readonly Dictionary<string, (JsonElement? Json, long Stamp)> m_Documents = [];
    private readonly Dictionary<string, SceneObject> m_Templates = [];
    private readonly Dictionary<string, Asset> m_Assets = [];
    private readonly HashSet<string> m_AssetsWithTemplates = [];
    private int m_TemplateRequests;

    public SortedSet<string> Files { get; private set; } = new(source.List(), StringComparer.Ordinal);

    /// <summary>None when the file is missing or no JSON; the latter is reported.</summary>
    public JsonElement? Document(string file)
    {
        if (!m_Documents.TryGetValue(file, out var document) && Files.Contains(file))
        {
            m_Documents[file] = document = (Parse(file), source.Stamp(file));
        }

        return document.Json;
    }

    public SceneObject? Template(string file)
    {
        if (!m_Templates.TryGetValue(file, out SceneObject? template) && Document(file) is { } json)
        {
            // It is listed before its fields are filled, so that references may run in circles.
            var builder = new ObjectBuilder(file);
            m_Templates[file] = template = builder.BuildTemplate(json);
            builder.FillFields();
        }

        m_TemplateRequests += template is null ? 0 : 1;
        return template;
    }

    public Asset? Asset(string file, Type stored)
    {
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

    public void Refresh()
    {
        Files = new SortedSet<string>(source.List(), StringComparer.Ordinal);
        HashSet<string> changed = [.. m_Documents.Where(known => known.Value.Stamp != source.Stamp(known.Key)).Select(known => known.Key)];
        foreach (string file in changed)
        {
            m_Documents.Remove(file);
        }

        // Templates hold each other, so one change renews them all, and the assets that point at any.
        if (changed.Any(file => file.EndsWith(Content.TemplateExtension, StringComparison.Ordinal)))
        {
            m_Templates.Clear();
            changed.UnionWith(m_AssetsWithTemplates);
        }

        foreach (string file in changed)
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

    private void Fill(Asset asset, string file, JsonElement json)
    {
        int requestsBefore = m_TemplateRequests;
        void Report(string problem) => Content.Report(file, problem);
        ValueReader.Guard(Report, "", () => new ValueReader(Report).Fill(asset, json, ""));
        if (m_TemplateRequests != requestsBefore)
        {
            m_AssetsWithTemplates.Add(file);
        }
    }

    private JsonElement? Parse(string file)
    {
        try
        {
            return JsonElement.Parse(source.Read(file) ?? "", Content.JsonOptions);
        }
        catch (JsonException exception)
        {
            Content.Report(file, exception.Message);
            return null;
        }
    }
}
