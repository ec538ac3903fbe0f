/*
 * Takes a snapshot of what is loaded and sorts it into lists by kind. The constructor gathers the
 * components of all scene roots, swaps some for the assets they hold, joins them with the loaded
 * assets, and files each thing once under the kind that KindOf gives. Shaders, bundles and the
 * font come in afterwards by name only. Sort replaces one list and leaves the others as they are.
 */
namespace Zimbler.DevTools;

/// <summary>All that was loaded when it was made, by kind: components, assets from files, and those that renderers and cameras hold.</summary>
public sealed class ObjectStore
{
    /// <summary>
    /// Every kind has its list from the start, so the indexer finds a key even for a kind with no
    /// rows.
    /// </summary>
    private readonly Dictionary<eObjectTypes, List<LoadedObject>> m_Kinds = Enum.GetValues<eObjectTypes>().ToDictionary(kind => kind, _ => new List<LoadedObject>());

    public ObjectStore()
    {
        List<Component> components = [];
        foreach (SceneObject root in Scenes.AllRoots)
        {
            // Appending gathers all roots in one list; without it each root could replace the
            // components of the last.
            root.GetComponentsInChildren(components, includeInactive: true, append: true);
        }

        // A material shared by several renderers counts once, and OfType drops the nulls that
        // WithItsAssets may yield.
        EngineObject[] found = [.. Content.LoadedAssets.Concat(components.SelectMany(WithItsAssets)).OfType<EngineObject>().Distinct()];
        foreach (EngineObject thing in found)
        {
            // Things of no listed kind give null and are left out.
            if (KindOf(thing) is { } kind)
            {
                m_Kinds[kind].Add(new LoadedObject(thing.Name, thing));
            }
        }

        // Shaders are reached through the materials found, one row for each different shader.
        AddNames(eObjectTypes.Shader, found.OfType<Material>().Select(material => material.Shader).Distinct());
        AddNames(eObjectTypes.AssetBundle, AssetBundleManager.Instance != null ? AssetBundleManager.Instance.LoadedBundleNames : []);
        AddNames(eObjectTypes.Font, ["Open Sans"]);
    }

    public IReadOnlyList<LoadedObject> this[eObjectTypes kind] => m_Kinds[kind];

    /// <summary>Textures by size, all else by name. What has been destroyed goes last.</summary>
    public void Sort(eObjectTypes kind) => m_Kinds[kind] =
    [
        .. m_Kinds[kind].OrderBy(row => row.IsGone)
            .ThenByDescending(row => kind == eObjectTypes.Texture ? row.Area : 0)
            .ThenBy(row => row.Name, StringComparer.OrdinalIgnoreCase),
    ];

    /// <summary>
    /// A renderer is replaced by its mesh and materials, while a camera is kept beside its target.
    /// </summary>
    private static IEnumerable<EngineObject?> WithItsAssets(Component component) => component switch
    {
        Renderer renderer => [renderer.Mesh, .. renderer.Materials],
        Camera camera => [camera, camera.Target],
        _ => [component],
    };

    /// <summary>
    /// The first matching arm decides, so a narrower type must stand above its base.
    /// </summary>
    private static eObjectTypes? KindOf(EngineObject thing) => thing switch
    {
        AnimationClip => eObjectTypes.AnimationClip,
        AudioClip => eObjectTypes.AudioClip,
        AudioSource => eObjectTypes.AudioSource,
        Camera => eObjectTypes.Camera,
        Material => eObjectTypes.Material,
        Mesh => eObjectTypes.Mesh,
        RenderTexture => eObjectTypes.RenderTexture,
        Sprite => eObjectTypes.Sprite,
        Texture => eObjectTypes.Texture,
        _ => null,
    };

    /// <summary>
    /// These rows have no source object, so they never count as gone and Sort keeps them among the
    /// living.
    /// </summary>
    private void AddNames(eObjectTypes kind, IEnumerable<string> names) => m_Kinds[kind].AddRange(names.Select(name => new LoadedObject(name)));
}
