namespace Zimbler.Hub;

/// <summary>Comes with the first clip of its player and goes with the second.</summary>
public abstract class BaseDecoration : ViewListener
{
    private bool m_Showing = true;

    protected sealed override void Show(bool shown)
    {
        if (shown != m_Showing && GetComponent<ClipPlayer>() is { } player && player.Clips.ElementAtOrDefault(shown ? 0 : 1) is { } clip)
        {
            player.Play(clip.Name);
            m_Showing = shown;
        }
    }
}
