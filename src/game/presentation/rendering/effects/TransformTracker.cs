namespace Zimbler.Presentation;

/// <summary>Takes the place and rotation of another object without being its child.</summary>
public sealed class TransformTracker : Component
{
    [Authored] private Transform? m_TransformRoot;

    /// <summary>Something below the root; left empty, the root itself.</summary>
    [Authored] private string m_TransformName = "";

    private Transform? m_TransformTrack;

    [Callable]
    public void DisableTracker() => Enabled = false;

    protected override void OnStart()
    {
        if (m_TransformRoot == null)
        {
            return;
        }

        m_TransformTrack = m_TransformName == "" ? m_TransformRoot : m_TransformRoot.FindInChildren(m_TransformName);
        if (m_TransformTrack == null)
        {
            Logger.Error($"TransformTracker: Could not find ={m_TransformName}", this);
        }
    }

    protected override void OnLateFrame()
    {
        if (m_TransformTrack != null)
        {
            Transform.SetPositionAndRotation(m_TransformTrack.Position, m_TransformTrack.Rotation);
        }
    }
}
