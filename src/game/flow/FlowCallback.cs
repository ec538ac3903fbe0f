namespace Zimbler.Flow;

/// <summary>On the root of a graph's template: tells whoever started the graph that it is done, and removes it.</summary>
public sealed class FlowCallback : Component
{
    private Action? m_Callback;

    /// <summary>Each assignment adds a callback.</summary>
    public Action Callback
    {
        set => m_Callback += value;
    }

    public void RunFlowCallback()
    {
        OneShot.Run(ref m_Callback);
        SceneObject.Destroy();
    }
}
