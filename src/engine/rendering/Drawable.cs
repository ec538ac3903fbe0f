namespace Engine;

/// <summary>A component that cameras see while it is running.</summary>
public abstract class Drawable : Component
{
    private static readonly DrawList s_Glimpse = new();

    /// <summary>Whether any running camera would draw some of it now. It needs no window.</summary>
    public bool IsVisible
    {
        get
        {
            if (!IsActiveAndEnabled)
            {
                return false;
            }

            var canvas = GetComponentInParent<Canvas>();
            foreach (var camera in Camera.Running)
            {
                if (camera.Mask.Contains(SceneObject.Layer) || canvas != null && canvas.Camera == camera)
                {
                    s_Glimpse.Gather(camera, [this]);
                    if (!s_Glimpse.Batches.IsEmpty)
                    {
                        return true;
                    }
                }
            }

            return false;
        }
    }

    internal static LiveList<Drawable> Running { get; } = new();

    internal static LiveList<Drawable> ModelsInCanvases { get; } = new();

    internal abstract void AddTo(DrawList list);

    protected override void OnEnable()
    {
        // A model in a panel is drawn by its canvas; on that layer the cameras of the world leave it alone.
        if (GetComponentInParent<Canvas>() is { InScene: false } canvas)
        {
            SceneObject.Layer = canvas.SceneObject.Layer;
            if (this is Renderer)
            {
                ModelsInCanvases.Add(this);
            }
        }

        Running.Add(this);
    }

    protected override void OnDisable()
    {
        Running.Remove(this);
        ModelsInCanvases.Remove(this);
    }
}
