namespace Engine;

/// <summary>A list that blends between the two keyframes around the mover, and applies the result to its target.</summary>
public abstract class KeyframeList<TKeyframe, TValue, TTarget> : KeyframeList
    where TKeyframe : Keyframe<TValue>
    where TTarget : Component
{
    /// <summary>In any order; they are sorted when they are used.</summary>
    public List<TKeyframe> Keyframes = [];

    /// <summary>What a tool gives to a new keyframe. A list without keyframes leaves its target alone.</summary>
    public virtual TValue defaultKeyValue => default!;

    public sealed override bool CanActOn(Component target) => target is TTarget;

    public override void UpdateMovingObject(KeyframePair pair, PathMover mover)
    {
        pair.lastIndex = CountPassed(mover.Distance, pair.lastIndex);
        if (CountOnPath() > 0 && pair.Target is TTarget target)
        {
            Apply(target, ValueAfter(pair.lastIndex, mover.Distance));
        }
    }

    /// <summary>Values that cannot be blended are those of the later keyframe.</summary>
    public virtual TValue Lerp(TValue from, TValue to, float t) => to;

    public abstract void Apply(TTarget target, TValue value);

    /// <summary>How many keyframes lie at or before the distance. The search begins at the last answer.</summary>
    protected int CountPassed(float distance, int lastIndex)
    {
        if (Path == null)
        {
            return 0;
        }

        Place(Path);
        Sort();
        distance = Path.Wrap(distance);
        int count = Math.Clamp(lastIndex, 0, Keyframes.Count);
        while (count > 0 && Keyframes[count - 1].Position > distance)
        {
            count--;
        }

        while (count < Keyframes.Count && Keyframes[count].Position <= distance)
        {
            count++;
        }

        return count;
    }

    /// <summary>The keyframes that lie on the path; those beyond its end are ignored.</summary>
    protected int CountOnPath()
    {
        int count = Path == null ? 0 : Keyframes.Count;
        while (count > 0 && Keyframes[count - 1].Position > Path!.Length)
        {
            count--;
        }

        return count;
    }

    private TValue ValueAfter(int passed, float distance)
    {
        int count = CountOnPath();
        if (!Path!.Closed && (passed == 0 || passed == count))
        {
            return Keyframes[Math.Max(passed - 1, 0)].Value;
        }

        TKeyframe from = Keyframes[(passed + count - 1) % count], to = Keyframes[passed % count];
        float start = from.Position - (passed == 0 ? Path.Length : 0), end = to.Position + (passed == count ? Path.Length : 0);
        return Lerp(from.Value, to.Value, Maths.InverseLerp(start, end, Path.Wrap(distance)));
    }

    private void Place(SplinePath path)
    {
        foreach (TKeyframe keyframe in Keyframes)
        {
            if (keyframe.Near is { } place)
            {
                (keyframe.Position, keyframe.Near) = (keyframe.Position + path.DistanceNear(place), null);
            }
        }
    }

    // By insertion: it costs next to nothing when they are sorted, and keyframes at one place keep their order.
    private void Sort()
    {
        for (int i = 1; i < Keyframes.Count; i++)
        {
            for (int at = i; at > 0 && Keyframes[at - 1].Position > Keyframes[at].Position; at--)
            {
                (Keyframes[at - 1], Keyframes[at]) = (Keyframes[at], Keyframes[at - 1]);
            }
        }
    }
}
