using System.Text.Json;

namespace Zimbler.Flow;

/// <summary>Names one strand of the story whose progress is saved.</summary>
public sealed class CheckpointGroup : Asset
{
    private int m_ID = -1;

    /// <summary>The group's slot in the saved progress; -1 when the table does not list it.</summary>
    public int ID => m_ID >= 0 ? m_ID : m_ID = CheckpointTable.Instance.GetID(this);

    /// <summary>Content names a group by its file in flow/checkpoints.</summary>
    public static CheckpointGroup FromContent(JsonElement json) =>
        Content.Load<CheckpointGroup>($"flow/checkpoints/{json.GetString()}") ?? throw new ContentException($"there is no checkpoint group \"{json}\"");

    public void UpdateID() => m_ID = CheckpointTable.Instance.GetID(this);
}
