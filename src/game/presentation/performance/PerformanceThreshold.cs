namespace Zimbler.Presentation;

/// <summary>Removes its object, or switches it off, below a quality level. A later rise does not bring it back.</summary>
public sealed class PerformanceThreshold : Component
{
    [Authored] private Mode _mode;
    [Authored] private PerformanceThresholdData data = new();

    public enum Mode
    {
        DestroyOnCreation,
        DestroyOnStart,
        DisableOnStart,
    }

    internal static void Enforce(SceneObject target, Mode mode, PerformanceThresholdData threshold, bool starting)
    {
        if (!threshold.IsBelowThreshold || starting == (mode == Mode.DestroyOnCreation))
        {
            return;
        }

        if (mode == Mode.DisableOnStart)
        {
            target.SetActive(false);
        }
        else
        {
            target.Destroy();
        }
    }

    protected override void OnCreate() => Enforce(SceneObject, _mode, data, starting: false);

    protected override void OnStart() => Enforce(SceneObject, _mode, data, starting: true);
}
