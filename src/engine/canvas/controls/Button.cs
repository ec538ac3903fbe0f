namespace Engine;

/// <summary>Raises its event when it is pressed and released.</summary>
public sealed class Button : Control
{
    public ConfigurableEvent OnClick = new();

    protected override void OnClicked() => OnClick.Invoke();
}
