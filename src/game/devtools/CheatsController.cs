namespace Zimbler.DevTools;

/// <summary>Switches off the console on its object, and then the object. Nothing in the game uses it.</summary>
public sealed class CheatsController : Component
{
    private Arbiscope? m_Arbiscope;

    protected override void OnEnable()
    {
        m_Arbiscope ??= GetComponent<Arbiscope>();
        m_Arbiscope?.Enabled = false;
        SceneObject.SetActive(false);
    }
}
