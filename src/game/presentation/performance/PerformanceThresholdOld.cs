/*
 * Copies its authored fields into a fresh PerformanceThresholdData on creation and again on start,
 * and leaves the decision to PerformanceThreshold.Enforce.
 */
namespace Zimbler.Presentation;

/// <summary>A <see cref="PerformanceThreshold"/> with flat fields.</summary>
public sealed class PerformanceThresholdOld : Component
{
    [Authored] private int _minimumLevel;
    [Authored] private Mode _mode;
    [Authored] private bool m_IPhone = true;
    [Authored] private bool m_Android = true;

    public enum Mode
    {
        DestroyOnCreation,
        DestroyOnStart,
        DisableOnStart,
    }

    protected override void OnCreate() => Enforce(starting: false);

    protected override void OnStart() => Enforce(starting: true);

    private void Enforce(bool starting)
    {
        var threshold = new PerformanceThresholdData { minimumLevel = _minimumLevel, iPhone = m_IPhone, android = m_Android };
        // The cast goes by number, so both Mode enumerations must keep the same members in the
        // same order.
        PerformanceThreshold.Enforce(SceneObject, (PerformanceThreshold.Mode)_mode, threshold, starting);
    }
}
