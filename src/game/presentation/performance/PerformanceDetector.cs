namespace Zimbler.Presentation;

/// <summary>Sets the quality level to the number of memory limits that the device exceeds. Nothing in the game uses it.</summary>
public sealed class PerformanceDetector : Component
{
    /// <summary>In rising order.</summary>
    [Authored] private List<PerformanceMatchGroup> m_PerformanceMatchGroups = [];

    public static bool HasEnoughMemory(int megabytes) => megabytes < Device.MemoryMegabytes;

    protected override void OnCreate()
    {
        int level = 0;
        foreach (var group in m_PerformanceMatchGroups)
        {
            if (!HasEnoughMemory(group.RAMLimit))
            {
                Logger.Info("Can't go higher");
                break;
            }

            Logger.Info("Moving up performance level");
            level++;
        }

        Quality.Level = level;
    }
}
