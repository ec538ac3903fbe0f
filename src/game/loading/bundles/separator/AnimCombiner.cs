/*
 * Finds the recorded clip players of one template in the loaded hierarchy and refills their
 * default clip and clip list, resolving each recorded index through m_AnimEntries to a replacement
 * path and then to a loaded asset.
 */
namespace Zimbler.Loading;

/// <summary>Gives clip players their clips back.</summary>
public sealed class AnimCombiner(AnimationDatabase database) : ICombiner
{
    public void OnProjectTemplateLoaded(string resourcePath, EngineObject loaded, IReadOnlyDictionary<string, EngineObject?> loadedAssets, out string? error)
    {
        error = null;
        if (loaded is not SceneObject root || !database.AnimTemplates.TryGetValue(resourcePath, out var template))
        {
            return;
        }

        var work = new Combining(resourcePath, root, loadedAssets);
        foreach (AnimationDatabase.AnimationComponentEntry entry in template.m_Components)
        {
            // A player that is not found at its recorded path is skipped without an error.
            if (work.Find(entry.m_ComponentPath)?.SceneObject.GetComponent<ClipPlayer>() is not { } player)
            {
                continue;
            }

            if (entry.m_RootAnimClipIndex != -1)
            {
                player.DefaultClip = Clip(entry.m_RootAnimClipIndex) ?? player.DefaultClip;
            }

            // OfType drops the nulls of failed lookups. AddRange appends, so a copy must be
            // combined only once.
            player.Clips.AddRange(entry.m_AnimClipIndices.Select(Clip).OfType<AnimationClip>());
        }

        error = work.Error;

        AnimationClip? Clip(int index) => work.Replacement<AnimationClip>(database.m_AnimEntries[index].m_ReplacementClipPath);
    }
}
