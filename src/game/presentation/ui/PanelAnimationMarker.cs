namespace Zimbler.Presentation;

/// <summary>Sits on an inactive object that a popup's animation switches on at its end. It reports, and switches itself off again.</summary>
public abstract class PanelAnimationMarker : Component
{
    [Authored]
    private IntroOutroPanel? m_IntroOutroPanel;

    protected abstract void Report(IntroOutroPanel panel);

    protected override void OnEnable()
    {
        if (m_IntroOutroPanel != null)
        {
            Report(m_IntroOutroPanel);
        }
        else
        {
            Logger.Error($"[{GetType().Name}] IntroOutroPanel has not been set.");
        }

        SceneObject.SetActive(false);
    }
}
