namespace Zimbler.Level;

/// <summary>A volume that plays a clip once, and the usual one after it.</summary>
public sealed class AnimationTrigger : Component
{
    public ClipPlayer? target;
    public string triggerAnim = "";
    public string defaultAnim = "";
    public float fadeLength = 1;

    [Callable]
    private void OnTriggerEntered()
    {
        if (target != null && !target.IsClipPlaying(triggerAnim))
        {
            target.CrossFade(triggerAnim, fadeLength);
            target.Queue(defaultAnim);
        }
    }
}
