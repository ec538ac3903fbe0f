namespace Zimbler.Lifecycle;

/// <summary>Pops up with the chosen skill's picture and key while that skill is ready.</summary>
public sealed class SkillIcon : Component
{
    [Authored] private SceneObject m_Badge = null!;
    [Authored] private CanvasImage m_Picture = null!;
    [Authored] private SceneObject m_UpKey = null!;
    [Authored] private SceneObject m_DownKey = null!;

    /// <summary>Played when a rest ends.</summary>
    [Authored] private AudioPoolClip m_ReadySound = new();

    private bool m_Resting;

    public bool Shown => m_Badge.ActiveSelf;

    public void Show(bool ready)
    {
        if (ready)
        {
            ZimbleSkill skill = PlayerController.Instance.ActivatedSkill;
            m_Picture.Sprite = skill.SkillSprite;
            m_UpKey.SetActive(skill.SwipeDirection == ZimbleSkill.Direction.UP);
            m_DownKey.SetActive(skill.SwipeDirection == ZimbleSkill.Direction.DOWN);
            if (m_Resting)
            {
                m_ReadySound.PlayClip();
            }
        }

        m_Resting = !ready;
        m_Badge.SetActive(ready);
    }

    // The next HUD is this one again, perhaps with another skill. One that is ready says so in every frame.
    protected override void OnEnable()
    {
        m_Resting = false;
        m_Badge.SetActive(false);
    }
}
