/*
 * Packs the reached steps into the bits of one saved integer, which is stored within GameProgress.
 * The named properties go through Get and Set, which test and flip the bit numbered by the step's
 * enum value. The record has no file of its own, so a change marks the parent file as dirty.
 */
namespace Zimbler.Data;

/// <summary>The steps of a new player's first minutes that have been reached, so that each is reported only once.</summary>
[Version(0, 0, 1)]
public sealed class EarlyAccess(GameProgress parent)
{
    [Saved, Version(0, 0, 1)] private int m_Data;

    /// <summary>A step's value is its bit in the save file.</summary>
    public enum Funnel
    {
        /// <summary>
        /// Values count up from 0, so Boot is bit 0 and StarMachineFed2 is bit 11. Add new steps
        /// just before MAX: one inserted earlier would shift the later bits, and existing saves
        /// would report the wrong steps.
        /// </summary>
        Boot,
        Connect,
        Loading,
        LoadComplete,
        LevelSelectOpen,
        Level1Selected,
        Level1Started,
        StarMachineFed,
        Sector2Opened,
        Level2Selected,
        Level2Started,
        StarMachineFed2,
        /// <summary>
        /// The number of steps, 12, and not a step itself.
        /// </summary>
        MAX,
    }

    public bool Boot { get => Get(Funnel.Boot); set => Set(Funnel.Boot, value); }

    public bool Connect { get => Get(Funnel.Connect); set => Set(Funnel.Connect, value); }

    public bool Loading { get => Get(Funnel.Loading); set => Set(Funnel.Loading, value); }

    public bool LoadComplete { get => Get(Funnel.LoadComplete); set => Set(Funnel.LoadComplete, value); }

    public bool LevelSelectOpen { get => Get(Funnel.LevelSelectOpen); set => Set(Funnel.LevelSelectOpen, value); }

    public bool Level1Selected { get => Get(Funnel.Level1Selected); set => Set(Funnel.Level1Selected, value); }

    public bool Level1Started { get => Get(Funnel.Level1Started); set => Set(Funnel.Level1Started, value); }

    public bool StarMachineFed { get => Get(Funnel.StarMachineFed); set => Set(Funnel.StarMachineFed, value); }

    public bool Sector2Opened { get => Get(Funnel.Sector2Opened); set => Set(Funnel.Sector2Opened, value); }

    public bool Level2Selected { get => Get(Funnel.Level2Selected); set => Set(Funnel.Level2Selected, value); }

    public bool Level2Started { get => Get(Funnel.Level2Started); set => Set(Funnel.Level2Started, value); }

    public bool StarMachineFed2 { get => Get(Funnel.StarMachineFed2); set => Set(Funnel.StarMachineFed2, value); }

    public bool IsDirty { get => parent.IsDirty; set => parent.IsDirty = value; }

    /// <summary>
    /// Level1Started is 6, so its mask is 1 &lt;&lt; 6 = 64.
    /// </summary>
    public bool Get(Funnel step) => (m_Data & (1 << (int)step)) != 0;

    public void Set(Funnel step, bool value)
    {
        if (Get(step) != value)
        {
            // Flipping is right only because the bit is known to differ: with m_Data at 3, setting
            // Loading gives 3 ^ 4 = 7. Setting a value again leaves the file unmarked.
            m_Data ^= 1 << (int)step;
            IsDirty = true;
        }
    }

    /// <summary>
    /// Does not touch IsDirty, unlike Set; GameProgress.Reset calls it while resetting the whole
    /// file.
    /// </summary>
    public void Reset() => m_Data = 0;
}
