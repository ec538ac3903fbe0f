namespace Zimbler.Presentation;

/// <summary>Lays a bright shell around the renderers at and below its object.</summary>
public sealed class ShellOutline : Component
{
    private const string ShellMaterial = "materials/shell";

    private readonly List<Renderer> m_Renderers = [];

    /// <summary>At the lowest quality it does not go on. Other materials are left as they are.</summary>
    [Callable]
    public void SetOutline(bool enable)
    {
        if (Content.Load<Material>(ShellMaterial) is not { } shell)
        {
            return;
        }

        enable &= !Settings.Instance.IsLowQuality;
        GetComponentsInChildren(m_Renderers, includeInactive: true);
        foreach (var renderer in m_Renderers)
        {
            renderer.Materials.Remove(shell);
            if (enable)
            {
                // An empty list stands for the default material, which has to stay.
                renderer.Materials = [renderer.SharedMaterial, .. renderer.Materials.Skip(1), shell];
            }
        }
    }

    protected override void OnStart()
    {
        if (PlayerController.Instance != null && Transform.IsChildOf(PlayerController.Instance.Transform))
        {
            PlayerController.Instance.ShellOutline = this;
        }

        SetOutline(false);
    }
}
