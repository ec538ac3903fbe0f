/*
 * Answers for a model without named clips: no state is found, nothing counts as playing and both
 * play calls do nothing. Only Animation does a real lookup, and it gives null when there is no
 * ClipPlayer.
 */
namespace Zimbler.StandIns;

/// <summary>Stands in for a model's list of named clips: it has none.</summary>
public sealed class AnimationManager : Component
{
    public enum ePLayType
    {
        Play,
        CrossFade,
        Queue,
        CrossFadeQueue,
    }

    public ClipPlayer? Animation => GetComponent<ClipPlayer>();

    public ClipState? GetAnimationState(string name) => null;

    public bool IsPlaying(string name) => false;

    public bool IsPlayingTypeOf(string group) => false;

    public float AnimationTime(string name) => 0f;

    public void PlayAnimation(string name, float speed, bool instant)
    {
    }

    public void PlayAnimation(ePLayType type, string name, float speed)
    {
    }
}
