/*
 * Passes each member straight to the engine's load, so callers always see its current state.
 */
namespace Zimbler.Loading;

/// <summary>A load from the resources folder.</summary>
public sealed class DefaultResourcesRequest(AssetLoad<EngineObject> request) : IResourceAdapterRequest
{
    public EngineObject? Asset => request.Result;

    public bool IsDone => request.IsDone;

    public float Progress => request.Progress;

    public int Priority { set => request.Priority = value; }
}
