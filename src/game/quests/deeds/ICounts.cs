namespace Zimbler.Quests;

/// <summary>A task that such a <see cref="Deed"/> can bring forward. Nobody else has to know the task's kind.</summary>
public interface ICounts<TDeed>
{
    /// <summary>By how much; 0 if it does not count.</summary>
    int Count(TDeed deed);
}
