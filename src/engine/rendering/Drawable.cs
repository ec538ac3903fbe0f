namespace Engine;

/// <summary>A component that cameras see while it is running.</summary>
public abstract class Drawable : Component
{
    internal static LiveList<Drawable> Running { get; } = new();

    internal abstract void AddTo(DrawList list);

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);
}
