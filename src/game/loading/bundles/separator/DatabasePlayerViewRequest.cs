/*
 * Steps an iterator by hand to load one known file. Each IsDone call advances it once, trying
 * FindReady first and otherwise polling a request to the resources before completing the file.
 * Asset has its final value once IsDone is true.
 */
namespace Zimbler.Loading;

/// <summary>A load from a <see cref="DatabasePlayerView"/>. It moves on only when it is asked whether it is done.</summary>
public sealed class DatabasePlayerViewRequest : IResourceAdapterRequest
{
    private readonly IEnumerator<Wait> m_LoadJob;
    private IResourceAdapterRequest? m_WrappedRequest;
    private int m_Priority;

    internal DatabasePlayerViewRequest(DatabasePlayerView view, ResourceFile file, Type type) => m_LoadJob = Load(view, file, type);

    public EngineObject? Asset { get; private set; }

    public bool AllowSceneActivation { get; set; }

    public bool IsDone => !m_LoadJob.MoveNext();

    /// <summary>
    /// Before a wrapped request exists, reading this steps the job through IsDone, so it can start
    /// the load.
    /// </summary>
    public float Progress => m_WrappedRequest?.Progress ?? (IsDone ? 1f : 0f);

    public int Priority
    {
        set
        {
            // Kept because the wrapped request may not exist yet; Load hands it over.
            m_Priority = value;
            m_WrappedRequest?.Priority = value;
        }
    }

    private IEnumerator<Wait> Load(DatabasePlayerView view, ResourceFile file, Type type)
    {
        Asset = view.FindReady(file);
        if (Asset != null)
        {
            yield break;
        }

        m_WrappedRequest = view.RequestFromResources(file, type);
        m_WrappedRequest.Priority = m_Priority;
        while (!m_WrappedRequest.IsDone)
        {
            yield return Wait.NextFrame;
        }

        // Another request may have made the copy meanwhile.
        Asset = view.FindReady(file) ?? view.Complete(file, m_WrappedRequest.Asset);
    }
}
