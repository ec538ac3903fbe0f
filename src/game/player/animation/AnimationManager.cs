namespace Zimbler.Player;

/// <summary>
/// Sorts a model's clips into groups and answers questions about them. It only keeps the books: what is seen is played by the
/// model's animator.
/// </summary>
public sealed partial class AnimationManager : Component
{
    [Authored] private List<AnimationItem> m_AnimationList = [];
    [Authored] private ClipPlayer? m_Animation;

    private Dictionary<string, AnimationGrouping>? m_AnimationDictionary;
    private string m_CurrentAnimation = "";

    public enum ePLayType
    {
        Play,
        CrossFade,
        Queue,
        CrossFadeQueue,
    }

    public ClipPlayer? Animation => m_Animation;

    public string CurrentAnimation => m_CurrentAnimation;

    private Dictionary<string, AnimationGrouping> Groups => m_AnimationDictionary ??= BuildGroups();

    /// <summary>"A_B_In" is the lead-in of "A_B". A name that ends in no lead-in, lead-out or variant is its own group's.</summary>
    public static (string Group, string Suffix) GetAnimationNameAndSuffix(string fullName)
    {
        int cut = fullName.LastIndexOf('_');
        string suffix = fullName[(cut + 1)..];
        return cut >= 0 && AnimationGrouping.IsSuffix(suffix) ? (fullName[..cut], suffix) : (fullName, "");
    }

    /// <summary>Hands the clips to the clip player, and prepares the draws.</summary>
    /// <param name="animation">Nothing keeps the clip player that it has.</param>
    public void PreLoadAnimation(ClipPlayer? animation)
    {
        m_Animation = animation != null ? animation : m_Animation;
        if (m_Animation != null)
        {
            m_Animation.Clips = [.. m_Animation.Clips.Union(m_AnimationList.Select(item => item.m_Clip).OfType<AnimationClip>())];
            foreach (AnimationGrouping group in Groups.Values)
            {
                group.PreLoadAnimations();
            }
        }
    }

    /// <summary>The clips name their bones from the animator's object, so that is where the clip player belongs.</summary>
    public void PreLoadAnimationFor(Animator model)
    {
        ClipPlayer player = model.GetComponent<ClipPlayer>() ?? model.SceneObject.AddComponent<ClipPlayer>();
        player.PlayOnEnable = false;
        PreLoadAnimation(player);
    }

    public AnimationGrouping? FindAnimation(string group) => Groups.GetValueOrDefault(group);

    public ClipState? GetAnimationState(string name) => m_Animation == null ? null : m_Animation[name];

    public bool IsPlaying(string name) => GetAnimationState(name) is { Enabled: true };

    public bool IsPlayingTypeOf(string group) => m_Animation != null && FindAnimation(group)?.IsAnimPlaying(m_Animation, includeInAndOut: true) == true;

    public float AnimationTime(string name) => GetAnimationState(name)?.Length ?? 0f;

    /// <summary>Notes the clip as the current one, and stops it if it is asked for again while it plays. It starts nothing.</summary>
    public void PlayAnimation(string name, float speed, bool instant)
    {
        if (m_Animation == null || FindAnimation(GetAnimationNameAndSuffix(name).Group) is not { } group)
        {
            return;
        }

        if (FindAnimation(m_CurrentAnimation) is { } current)
        {
            group.nextAnimVariation = current.linkedAnim == group ? group.nextAnimVariation : AnimationGrouping.NoVariation;
            m_CurrentAnimation = current.IsAnimPlaying(m_Animation, includeInAndOut: false) ? m_CurrentAnimation : "";
        }

        if (GetAnimationState(name) == null)
        {
            return;
        }

        if (m_CurrentAnimation == name && group.IsAnimPlaying(m_Animation, includeInAndOut: false))
        {
            m_Animation.Stop(name);
        }

        m_CurrentAnimation = name;
        group.GetRandomAnim();
    }

    /// <summary>Blending and queueing are the animator's business, so this leaves no trace.</summary>
    public void PlayAnimation(ePLayType type, string name, float speed)
    {
    }

    protected override void OnStart() => PreLoadAnimation(null);

    private Dictionary<string, AnimationGrouping> BuildGroups()
    {
        Dictionary<string, AnimationGrouping> groups = [];
        foreach (AnimationItem item in m_AnimationList)
        {
            (string group, string suffix) = GetAnimationNameAndSuffix(item.m_Name);
            groups.TryAdd(group, new AnimationGrouping());
            groups[group].AddAnim(item, suffix);
        }

        return groups;
    }
}
