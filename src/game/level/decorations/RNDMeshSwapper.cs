/*
 * Draws one entry of m_Meshes on creation and sets it on all of m_MeshFilters, even if it is null;
 * without entries it logs an error and changes nothing.
 */
namespace Zimbler.Level;

/// <summary>Gives all its renderers the same mesh, drawn by chance.</summary>
public sealed class RNDMeshSwapper : Component
{
    public Mesh?[]? m_Meshes;
    public Renderer[] m_MeshFilters = [];

    protected override void OnCreate()
    {
        if (m_Meshes is not [_, ..])
        {
            Logger.Error($"RNDMeshSwapper: Object {Name} contains no valid objects to instantiate.", this);
            return;
        }

        Mesh? drawn = m_Meshes[LevelHelpers.Draw(m_Meshes.Length)];
        Array.ForEach(m_MeshFilters, renderer => renderer.Mesh = drawn);
    }
}
