namespace Zimbler.Foundation;

/// <summary>What every configuration asset has, whatever its type.</summary>
public abstract class SingletonBase : ResettableAsset
{
    /// <summary>Runs once, when the asset has become the instance.</summary>
    protected virtual void Initialize()
    {
    }

    private protected static void RunInitialize(SingletonBase asset) => asset.Initialize();
}
