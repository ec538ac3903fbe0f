/*
 * Holds the registered scrollers in a set, so registering one twice does not double its speed, and
 * updates each of them once a frame.
 */
namespace Zimbler.Presentation;

/// <summary>The one loop that scrolls every <see cref="AnimateUVs"/>.</summary>
public sealed class UVController : SceneSingleton<UVController>
{
    private readonly HashSet<AnimateUVs> m_UVsToUpdate = [];

    public void RegisterObject(AnimateUVs scroller) => m_UVsToUpdate.Add(scroller);

    public void DeregisterObject(AnimateUVs scroller) => m_UVsToUpdate.Remove(scroller);

    protected override void OnFrame()
    {
        // A scroller must not register another from OnUpdate: adding to the set during the loop
        // makes it throw.
        foreach (var scroller in m_UVsToUpdate)
        {
            scroller.OnUpdate();
        }
    }
}
