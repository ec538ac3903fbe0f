/*
 * Rebuilds its icon each time it is enabled, copying one of two templates below itself; a later
 * switch of the boost does not show until then.
 */
namespace Zimbler.Economy;

/// <summary>Shows one of two icons, by whether a boost is on when it appears.</summary>
public sealed class BoostLevelIcon : Component
{
    [Authored] private BoostID m_BoostType = null!;
    [Authored] private SceneObject? m_ActiveIcon;
    [Authored] private SceneObject? m_InactiveIcon;

    protected override void OnEnable()
    {
        // Removes the copy from the last time, or icons would pile up.
        Transform.DestroyChildren();
        if (m_ActiveIcon == null || m_InactiveIcon == null)
        {
            Logger.Error("[BoostLevelIcon] Icons have not been given values. Unable to display icons.");
            return;
        }

        bool on = BoostManager.Instance != null && BoostManager.Instance.GetBoost(m_BoostType) is { BoostActive: true };
        LevelHelpers.CopyBelow(on ? m_ActiveIcon : m_InactiveIcon, Transform);
    }
}
