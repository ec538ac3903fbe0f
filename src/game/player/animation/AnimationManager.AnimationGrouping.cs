namespace Zimbler.Player;

public sealed partial class AnimationManager
{
    /// <summary>A main clip with its lead-in, its lead-out and its variants.</summary>
    public sealed class AnimationGrouping
    {
        public const int NoVariation = -1;

        private const int Slots = 10;

        public readonly List<AnimationItem> variations = [];
        public AnimationItem? animIn;
        public AnimationItem? anim;
        public AnimationItem? animOut;
        public AnimationItem? activeAnim;

        /// <summary>A group that plays the same variant next as this one has drawn.</summary>
        public AnimationGrouping? linkedAnim;
        public int nextAnimVariation = NoVariation;

        /// <summary>0 is the main clip, and the variants count from 1.</summary>
        private ShuffleBag<int>? weightShuffle;

        public void AddAnim(AnimationItem item, string suffix)
        {
            if (IsVariant(suffix))
            {
                (item.m_Speed, item.m_BlendTime) = ((anim ?? item).m_Speed, (anim ?? item).m_BlendTime);
                variations.Add(item);
            }
            else if (Is(suffix, "in"))
            {
                (animIn, activeAnim) = (item, activeAnim ?? item);
            }
            else if (Is(suffix, "out"))
            {
                (animOut, activeAnim) = (item, activeAnim ?? item);
            }
            else
            {
                anim = activeAnim = item;
                variations.ForEach(variant => (variant.m_Loop, variant.m_Speed, variant.m_BlendTime) = (item.m_Loop, item.m_Speed, item.m_BlendTime));
            }
        }

        /// <summary>Answers whether the group is empty now.</summary>
        public bool removeAnim(AnimationItem item)
        {
            if (!variations.Remove(item))
            {
                animIn = Kept(animIn);
                anim = Kept(anim);
                animOut = Kept(animOut);
                activeAnim = Kept(activeAnim);
            }

            return !Clips(includeInAndOut: true).Any();

            AnimationItem? Kept(AnimationItem? held) => held == item ? null : held;
        }

        /// <summary>Shares ten slots by weight. What rounding leaves over goes to the main clip.</summary>
        public void PreLoadAnimations()
        {
            if (variations.Count > 0)
            {
                float total = Clips(includeInAndOut: false).Sum(clip => clip.m_variantWeighting);
                IEnumerable<int> variants = variations.SelectMany((variant, index) =>
                    Enumerable.Repeat(index + 1, Maths.FloorToInt(variant.m_variantWeighting / total * Slots)));
                weightShuffle = new ShuffleBag<int>(variants.Concat(new int[Slots]).Take(Slots));
            }
        }

        public AnimationItem? GetRandomAnim()
        {
            int handed = nextAnimVariation;
            nextAnimVariation = NoVariation;
            if (weightShuffle == null)
            {
                return anim;
            }

            int slot = handed != NoVariation ? handed : weightShuffle.Next();
            linkedAnim?.nextAnimVariation = slot;
            return slot == 0 ? anim : variations.ElementAtOrDefault(slot - 1);
        }

        public AnimationItem? GetAnimFromSuffix(string suffix) => Is(suffix, "in") ? animIn : Is(suffix, "out") ? animOut : anim;

        public void SetAnimGroupSpeed(float speed)
        {
            foreach (AnimationItem clip in Clips(includeInAndOut: true))
            {
                clip.m_Speed = speed;
            }
        }

        public bool IsAnimPlaying(ClipPlayer player, bool includeInAndOut) => Playing(player, includeInAndOut).Any();

        public void DebugIsAnimPlaying(ClipPlayer player, bool includeInAndOut)
        {
            foreach (AnimationItem clip in Playing(player, includeInAndOut))
            {
                Logger.Info(clip.m_Name);
            }
        }

        internal static bool IsSuffix(string word) => Is(word, "in") || Is(word, "out") || IsVariant(word);

        private static bool Is(string suffix, string word) => suffix.Equals(word, StringComparison.OrdinalIgnoreCase);

        private static bool IsVariant(string suffix) => suffix.StartsWith("variant", StringComparison.OrdinalIgnoreCase);

        private IEnumerable<AnimationItem> Playing(ClipPlayer player, bool includeInAndOut) =>
            Clips(includeInAndOut).Where(clip => player.IsClipPlaying(clip.m_Name));

        private IEnumerable<AnimationItem> Clips(bool includeInAndOut) =>
            (includeInAndOut ? new[] { animIn, animOut, anim } : [anim]).OfType<AnimationItem>().Concat(variations);
    }
}
