namespace Zimbler.Presentation;

/// <summary>How much of a level is awake around the hero.</summary>
public sealed class PerformanceTweaks : Singleton<PerformanceTweaks>
{
    [Authored] private AutoCullingData m_AutoCulling = new();

    public static AutoCullingData AutoCulling => Instance.m_AutoCulling;

    public sealed class AutoCullingData
    {
        [Authored] private bool m_Enabled = true;
        [Authored] private int m_Lookahead = 2;
        [Authored] private int m_KeepBehind = 6;

        /// <summary>Whether rows switch themselves off outside the window.</summary>
        public bool Enabled => m_Enabled;

        /// <summary>Rows kept active ahead of the hero.</summary>
        public int Lookahead => m_Lookahead;

        /// <summary>Rows kept active behind the hero.</summary>
        public int KeepBehind => m_KeepBehind;
    }
}
