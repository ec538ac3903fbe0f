namespace Zimbler.Player;

/// <summary>Shows the picture of the way of steering that the player has chosen.</summary>
public sealed class MoveTutorial : Component
{
    [Authored] private SceneObject m_DragImage = null!;
    [Authored] private SceneObject m_TiltImage = null!;

    protected override void OnCreate()
    {
        bool tilt = Settings.Instance.UseTiltControls;
        m_TiltImage.SetActive(tilt);
        m_DragImage.SetActive(!tilt);
    }
}
