namespace Zimbler.DevTools;

/// <summary>Sets up the scene of the same name: casts a capsule to the right from each of some places, and has the casts drawn.</summary>
public sealed class DevBench : Component
{
    [Authored] private StandardShaderSettings m_Lighting = null!;
    [Authored] private Vector3[] m_CastsFrom = [];
    [Authored] private float m_CastLength;

    [Callable]
    public void ShowPreAllocation() => GetComponent<PreAllocateComponent>()!.ShowDebugWindow(null);

    protected override void OnStart()
    {
        StandardShaderController.Instance.Settings = m_Lighting;
        CollisionDraw.CurrentMode = CollisionDraw.Mode.Wireframe;
        foreach (Vector3 foot in m_CastsFrom)
        {
            GetComponent<PhysicsDebugger>()!.GetNextQuery().Cast(out _, LayerMask.Everything, foot, foot + Vector3.UnitY, 0.5f, Vector3.UnitX, m_CastLength);
        }
    }
}
