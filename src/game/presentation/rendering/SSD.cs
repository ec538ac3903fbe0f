/*
 * Publishes the normalised forward direction of its transform as a global shader vector before
 * each draw of the camera on the same object, for as long as it is enabled.
 */
namespace Zimbler.Presentation;

/// <summary>Tells the shaders which way its camera looks.</summary>
public sealed class SSD : Component
{
    private static readonly ShaderProperty s_CameraForwards = "_CameraForwards";

    private Camera m_Camera = null!;

    protected override void OnCreate() => m_Camera = GetComponent<Camera>()!;

    protected override void OnEnable() => m_Camera.BeforeDraw += Publish;

    protected override void OnDisable() => m_Camera.BeforeDraw -= Publish;

    private void Publish() => ShaderGlobals.SetVector(s_CameraForwards, new Vector4(Transform.Forward.Normalised(), 0));
}
