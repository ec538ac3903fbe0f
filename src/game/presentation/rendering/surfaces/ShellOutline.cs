namespace Zimbler.Presentation;

/// <summary>Lays a bright shell around the renderers at and below its object.</summary>
public sealed class ShellOutline : Component
{
    private const string ShellMaterial = "materials/shell";

    private readonly List<Renderer> m_Renderers = [];
    private bool m_IsOn;

    /// <summary>At the lowest quality it does not go on. Other materials are left as they are.</summary>
    [Callable]
    public void SetOutline(bool enable)
    {
        if (Content.Load<Material>(ShellMaterial) is not { } shell)
        {
            return;
        }

        m_IsOn = enable;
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

    /// <summary>Takes in the renderers that have come since it was last set.</summary>
    public void Refresh() => SetOutline(m_IsOn);

    protected override void OnStart()
    {
        if (PlayerController.Instance != null && Transform.IsChildOf(PlayerController.Instance.Transform))
        {
            PlayerController.Instance.ShellOutline = this;
        }

        SetOutline(false);
    }
}
