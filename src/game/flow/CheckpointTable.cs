namespace Zimbler.Flow;

/// <summary>All checkpoint groups. A group's position is its slot in the save file: only ever add to the end.</summary>
public sealed class CheckpointTable : Singleton<CheckpointTable>
{
    [Authored] private CheckpointGroup[] m_Checkpoints = [];

    public int NumCheckpoints => m_Checkpoints.Length;

    public CheckpointGroup? GetCheckpointGroup(int index) => m_Checkpoints.ElementAtOrDefault(index);

    public bool Lists(CheckpointGroup group) => m_Checkpoints.Contains(group);

    /// <summary>A group that is not listed answers -1 and is added for this run, without a saved slot.</summary>
    public int GetID(CheckpointGroup group)
    {
        int index = Array.IndexOf(m_Checkpoints, group);
        if (index < 0)
        {
            Logger.Error($"Checkpoint \"{group.Name}\" not found in lookup table");
            m_Checkpoints = [.. m_Checkpoints, group];
        }

        return index;
    }
}
