namespace Engine;

/// <summary>The load of an asset or template as an operation.</summary>
public sealed class AssetLoad<T> : Operation
    where T : EngineObject
{
    internal AssetLoad(string path, Func<T?> load) => World.Post(() =>
    {
        Result = load();
        Finish(Result == null ? $"There is no {typeof(T).Name} '{path}'." : null);
    });

    /// <summary>Only stored.</summary>
    public int Priority { get; set; }

    public T? Result { get; private set; }
}
