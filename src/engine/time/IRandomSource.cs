namespace Engine;

/// <summary>The door to chance.</summary>
public interface IRandomSource
{
    /// <summary>A number from 0 to 1, both ends possible.</summary>
    double Next();

    void Seed(int seed);
}
