namespace Engine;

/// <summary><see cref="Content.Load{T}"/> as an operation.</summary>
public sealed class AssetLoad<T> : Operation
    where T : EngineObject
{
    internal AssetLoad(string path) => World.Post(() =>
    {
        Result = Content.Load<T>(path);
        Finish(Result == null ? $"There is no {typeof(T).Name} '{path}'." : null);
    });

    public T? Result { get; private set; }
}
