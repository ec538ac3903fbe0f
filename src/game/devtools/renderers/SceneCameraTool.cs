namespace Zimbler.DevTools;

/// <summary>Works on every camera that shows the player a scene, just before it draws. So no shipped camera has to carry it.</summary>
public abstract class SceneCameraTool : Component
{
    protected abstract void Serve(Camera camera);

    protected override void OnEnable() => Camera.BeforeAnyDraws += Offer;

    protected override void OnDisable() => Camera.BeforeAnyDraws -= Offer;

    private void Offer(Camera camera)
    {
        if (camera.Pass == "" && !camera.IsCovered && camera.Mask != LayerMask.Nothing && (camera.Target == null || camera == Camera.Main))
        {
            Serve(camera);
        }
    }
}
