namespace Zimbler.Foundation;

/// <summary>A source of random integers, which may be negative.</summary>
public interface IQzRandom
{
    int NextInt();
}
