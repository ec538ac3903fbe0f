/*
 * Drops the null entries on creation, so that the draw falls only on real templates, and copies
 * the drawn one below its own transform. Null entries bring a warning; if nothing is left, it logs
 * an error and copies nothing.
 */
namespace Zimbler.Level;

/// <summary>Puts one of its templates, drawn by chance, below itself.</summary>
public sealed class RNDSceneObject : Component
{
    public SceneObject?[]? m_SceneObjects;

    protected override void OnCreate()
    {
        // A missing list becomes an empty one here, which the comparison of lengths below relies
        // on.
        SceneObject?[] templates = Array.FindAll(m_SceneObjects ??= [], template => template != null);
        if (templates.Length < m_SceneObjects.Length)
        {
            Logger.Warning($"RNDSceneObject: {Name} contains null elements in its template list.", this);
        }

        if (templates.Length == 0)
        {
            Logger.Error($"RNDSceneObject: Object {Name} contains no valid objects to instantiate.", this);
            return;
        }

        LevelHelpers.CopyBelow(templates[LevelHelpers.Draw(templates.Length)], Transform);
    }
}
