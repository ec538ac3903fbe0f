namespace Engine;

/// <summary>A component that cameras see while it is running.</summary>
public abstract class Drawable : Component
{
    internal static LiveList<Drawable> Running { get; } = new();

    internal abstract void AddTo(DrawList list);

    protected override void OnEnable()
    {
        // A model in a panel is drawn by its canvas; on that layer the cameras of the world leave it alone.
        if (GetComponentInParent<Canvas>() is { } canvas)
        {
            SceneObject.Layer = canvas.SceneObject.Layer;
        }

        Running.Add(this);
    }

    protected override void OnDisable() => Running.Remove(this);
}
