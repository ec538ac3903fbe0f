/*
 * Holds the saved progress and flags of one quest. Progress and the intro flag can be set either
 * way, but a collected reward is final: CollectReward sets it and no member here takes it back.
 */
namespace Zimbler.Quests;

public abstract partial class Quest
{
    /// <summary>The player's state of one quest. Only <see cref="QuestSaveFile"/> changes it.</summary>
    [Version(0, 0, 3)]
    public sealed class QuestUserData
    {
        [Saved, Version(0, 0, 1)] private int m_Progress;
        [Saved, Version(0, 0, 2)] private bool m_RewardCollected;
        [Saved, Version(0, 0, 3)] private bool m_QuestIntroShown;

        /// <summary>Finished sub-tasks.</summary>
        public int Progress { get => m_Progress; set => m_Progress = value; }

        public bool QuestIntroShown { get => m_QuestIntroShown; set => m_QuestIntroShown = value; }

        public bool RewardCollected => m_RewardCollected;

        public void CollectReward() => m_RewardCollected = true;
    }
}
