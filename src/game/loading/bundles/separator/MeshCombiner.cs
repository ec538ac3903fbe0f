/*
 * Finds the recorded renderers of one template in the loaded hierarchy and gives each the mesh
 * that its entry's index leads to in m_MeshEntries, as loaded from the bundle.
 */
namespace Zimbler.Loading;

/// <summary>Gives renderers their meshes back.</summary>
public sealed class MeshCombiner(MeshDatabase database) : ICombiner
{
    public void OnProjectTemplateLoaded(string resourcePath, EngineObject loaded, IReadOnlyDictionary<string, EngineObject?> loadedAssets, out string? error)
    {
        error = null;
        if (loaded is not SceneObject root || !database.MeshSceneObjects.TryGetValue(resourcePath, out var template))
        {
            return;
        }

        var work = new Combining(resourcePath, root, loadedAssets);
        template.m_MeshFilterComponents.ForEach(entry => PutBack(entry, isRequired: true));
        template.m_SkinnedMeshComponents.ForEach(entry => PutBack(entry, isRequired: false));
        error = work.Error;

        void PutBack(MeshDatabase.MeshComponent entry, bool isRequired)
        {
            Transform? part = work.Find(entry.m_ComponentPath);
            // Fails both when the path leads nowhere and when the object there has no renderer;
            // only entries of m_MeshFilterComponents report that.
            if (part?.SceneObject.GetComponent<Renderer>() is { } renderer)
            {
                // Without a replacement the renderer keeps its mesh, and Replacement has already
                // noted the error.
                renderer.Mesh = work.Replacement<Mesh>(database.m_MeshEntries[entry.m_MeshEntryIndex].m_ReplacementMeshPath) ?? renderer.Mesh;
            }
            else if (isRequired)
            {
                string expected = part == null ? "exist" : "have a mesh component";
                work.Error = $"[MeshCombine] Expected the transform '{entry.m_ComponentPath}' to {expected} in the template '{resourcePath}'.";
            }
        }
    }
}
