namespace Zimbler.Economy;

/// <summary>Hides the parts of a face that its animation has scaled to nothing.</summary>
public sealed class ZimbleFace : Component
{
    [Authored] private Transform? m_ModelParent;

    protected override void OnStart()
    {
        Enabled = m_ModelParent != null;
        OnFrame();
    }

    protected override void OnFrame()
    {
        foreach (Transform part in m_ModelParent == null ? [] : m_ModelParent.Children)
        {
            part.SceneObject.SetActive(part.LocalScale != Vector3.Zero);
        }
    }
}
