namespace Zimbler.Data;

/// <summary>A node of the galaxy that has children.</summary>
public interface INavColletion<CHILD>
{
    int Length { get; }

    CHILD this[int index] { get; }

    /// <summary>The position of that very object, or -1.</summary>
    int GetIndex(CHILD child);
}
