/*
 * Joins the boxes of many parts into one by two routes. Bounds finds the parts itself and joins
 * the boxes they report; MeshBounds and ColliderBounds are given the parts, take each local box
 * into the caller's space and let Around join the results.
 */
namespace Zimbler.Foundation;

/// <summary>Measures hierarchies. Where there is nothing to measure the box is a point at the origin.</summary>
public static class SceneObject_Bounds
{
    /// <summary>The box in the world around the meshes or colliders on and below an object.</summary>
    public static Bounds Bounds(this SceneObject root, EncapsulateFlags flags, bool includeInactive = false)
    {
        // A level measures in play what wanders.
        using var scratch = Scratch<Component>.Borrow(out List<Component> parts);
        root.GetComponentsInChildren(parts, includeInactive);
        Bounds? all = null;
        foreach (Component part in parts)
        {
            Bounds? own = part switch
            {
                Renderer renderer when (flags & EncapsulateFlags.MeshFilters) != 0 => renderer.Bounds,
                Collider collider when (flags & EncapsulateFlags.Colliders) != 0 => collider.Bounds,
                _ => null,
            };
            if (own is { } box)
            {
                // The first box found starts the union; starting from default would draw in the
                // origin.
                Bounds joined = all ?? box;
                joined.Encapsulate(box);
                all = joined;
            }
        }

        return all ?? default;
    }

    public static Bounds MeshBounds(IEnumerable<Renderer> renderers, Matrix4x4 worldToBounds)
    {
        var parts = new List<Bounds>();
        foreach (Renderer renderer in renderers)
        {
            if (renderer.Mesh == null)
            {
                Logger.Error($"[SceneObject_Bounds] The mesh of {renderer.Name} is missing.", renderer);
                continue;
            }

            // Points multiply from the left, so LocalToWorld applies first and worldToBounds
            // second.
            parts.Add(renderer.Mesh.Bounds.Tranform(renderer.Transform.LocalToWorld * worldToBounds));
        }

        return Around(parts);
    }

    /// <summary>
    /// Bounds is built from half sizes: a Size of 4 becomes 2 each way from Centre.
    /// </summary>
    public static Bounds ColliderBounds(IEnumerable<BoxCollider> colliders, Matrix4x4 worldToBounds) =>
        Around([.. colliders.Select(box => new Bounds(box.Centre, box.Size / 2f).Tranform(box.Transform.LocalToWorld * worldToBounds))]);

    private static Bounds Around(List<Bounds> parts)
    {
        // Starting from the first part, which is then joined to itself without effect, keeps the
        // origin out.
        Bounds all = parts.FirstOrDefault();
        parts.ForEach(part => all.Encapsulate(part));
        return all;
    }
}
