/*
 * Switches the object's children on or off as the speed meter changes level. OnCreate spreads the
 * two authored lists into one event for each level, and OnLevelChanged looks up the new level
 * there. Until then the table is empty and level changes do nothing.
 */
namespace Zimbler.Lifecycle;

/// <summary>Shows its children while the speed meter is on certain levels.</summary>
public sealed class SpeedLevelEffect : Component
{
    [Authored] private int[] m_ActivateLevels = [];
    [Authored] private int[] m_DeactivateLevels = [];

    private Transform[] m_SceneObjectsToActivate = [];
    private LevelChangeEvent[] m_Events = [];

    public enum LevelChangeEvent
    {
        Undefined,

        /// <summary>On, and started anew when the meter rises to this level.</summary>
        Activate,
        On,
        Off,
    }

    public void OnLevelChanged(int oldLevel, int newLevel, bool reactivateOnSameLevel)
    {
        // Levels past the table use its last entry.
        int index = Maths.Clamp(newLevel, 0, m_Events.Length - 1);
        if (m_Events.Length == 0 || (index == oldLevel && !reactivateOnSameLevel))
        {
            return;
        }

        if (m_Events[index] == LevelChangeEvent.Activate && index >= oldLevel)
        {
            // Hiding the children first makes the following Show a real switch-on, which starts
            // them anew.
            ResetEffects();
        }

        Show(m_Events[index] != LevelChangeEvent.Off);
    }

    public void ResetEffects() => Show(false);

    protected override void OnCreate()
    {
        m_SceneObjectsToActivate = [.. Transform.Children];
        ResetEffects();

        // The table ends at the highest listed level; two empty lists give length 0.
        m_Events = new LevelChangeEvent[m_ActivateLevels.Concat(m_DeactivateLevels).DefaultIfEmpty(-1).Max() + 1];
        for (int level = 0; level < m_Events.Length; level++)
        {
            // Unlisted levels carry on from the one before, and a level in both lists is off.
            // Activate 2 and deactivate 5 give Off, Off, Activate, On, On, Off.
            m_Events[level] = m_DeactivateLevels.Contains(level) ? LevelChangeEvent.Off
                : m_ActivateLevels.Contains(level) ? LevelChangeEvent.Activate
                : level > 0 && m_Events[level - 1] != LevelChangeEvent.Off ? LevelChangeEvent.On
                : LevelChangeEvent.Off;
        }
    }

    private void Show(bool shown)
    {
        foreach (Transform child in m_SceneObjectsToActivate)
        {
            child.SceneObject.SetActive(shown);
        }
    }
}
