namespace Zimbler.Foundation;

/// <summary>Offers one of the engine's generators as an <see cref="IQzRandom"/>. Nothing in the game uses it.</summary>
public sealed class QzSystemRandom(Random random) : IQzRandom
{
    public int NextInt() => random.Next();
}
