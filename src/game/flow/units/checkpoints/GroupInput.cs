namespace Zimbler.Flow.Units;

/// <summary>The "Group" input that all checkpoint units have.</summary>
internal static class GroupInput
{
    /// <summary>The group's slot in the saved progress. A group without one is its author's mistake, and stops the graph.</summary>
    public static int Slot(this ValueInput<CheckpointGroup?> group) =>
        group.Value?.ID is >= 0 and var slot ? slot : throw new ArgumentException("the step has no checkpoint group that the table lists");

    public static void CheckListed(this ValueInput<CheckpointGroup?> group) => ContentException.Unless(
        group.Source != null || group.Value == null || CheckpointTable.Instance.Lists(group.Value), "the checkpoint table does not list this group");
}
