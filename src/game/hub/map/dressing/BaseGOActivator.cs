namespace Zimbler.Hub;

/// <summary>Switches its own object on and off.</summary>
public abstract class BaseGOActivator : ViewListener
{
    protected sealed override void Show(bool shown) => SceneObject.SetActive(shown);
}
