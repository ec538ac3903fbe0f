/*
 * Gathers the renderers below an object and replaces them with one renderer on the object itself.
 * Combine picks the parts and their materials, and Merge brings their geometry into the space of
 * the root. Tints are worked into the vertex colours, so parts of different tints can share the
 * mesh.
 */
namespace Heptarc.Utils;

/// <summary>Makes one mesh of all that lie below an object.</summary>
public static class MeshCombiner
{
    /// <summary>The object's own renderer goes in any case; a new one comes if there are at least two below it.</summary>
    public static void Combine(SceneObject root)
    {
        root.GetComponent<Renderer>()?.Destroy();
        List<Renderer> parts = [];
        root.GetComponentsInChildren(parts);
        if (parts.Count < 2)
        {
            return;
        }

        // Parts without a mesh are logged and left out of the merge, but they still count towards
        // the two and are destroyed with the rest.
        parts.FindAll(part => part.Mesh == null).ForEach(part => Logger.Info(part.SceneObject.Path, part.SceneObject));
        List<Renderer> meshed = parts.FindAll(part => part.Mesh != null);
        Renderer whole = root.AddComponent<Renderer>();
        whole.Mesh = Merge(meshed, root.Transform);
        // The shared materials come first, then the remaining ones, without duplicates.
        whole.Materials = [.. meshed.Select(part => part.SharedMaterial).Concat(meshed.SelectMany(part => part.Materials)).Distinct()];
        // Outside play the parts stay, beside the merged renderer.
        if (Authoring.IsPlaying)
        {
            parts.ForEach(part => part.Destroy());
        }

        root.SetActive(true);
    }

    private static Mesh Merge(List<Renderer> parts, Transform root)
    {
        // The vertex lists grow together, one entry per vertex. Their length before a part is the
        // offset of its corners: after 24 vertices, corner 0 of the next part becomes 24.
        List<Vector3> positions = [], normals = [];
        List<Colour32> colours = [];
        List<Vector2> texturePoints = [];
        List<int> triangles = [];
        Matrix4x4.Invert(root.LocalToWorld, out Matrix4x4 worldToRoot);
        foreach (Renderer part in parts)
        {
            (Mesh mesh, int first, Matrix4x4 toRoot) = (part.Mesh!, positions.Count, part.Transform.LocalToWorld * worldToRoot);
            Matrix4x4.Invert(toRoot, out Matrix4x4 fromRoot);
            for (int i = 0; i < mesh.Positions.Length; i++)
            {
                positions.Add(Vector3.Transform(mesh.Positions[i], toRoot));
                // Normals need the transposed inverse to stay at right angles to a surface that is
                // scaled unevenly.
                normals.Add(Vector3.TransformNormal(mesh.Normals[i], Matrix4x4.Transpose(fromRoot)).Normalised());
                // A mesh without colours takes the plain tint, and a missing texture point below
                // becomes (0,0), so no list falls short.
                colours.Add(mesh.Colours.Length > 0 ? (Colour)mesh.Colours[i] * part.Tint : part.Tint);
                texturePoints.Add(mesh.TexturePoints.ElementAtOrDefault(i));
            }

            // A mirrored part would be turned inside out.
            triangles.AddRange((toRoot.GetDeterminant() < 0f ? Enumerable.Reverse(mesh.Triangles) : mesh.Triangles).Select(corner => first + corner));
        }

        var merged = new Mesh { Name = root.Name };
        merged.SetGeometry([.. positions], [.. triangles], [.. normals], [.. colours], [.. texturePoints]);
        return merged;
    }
}
