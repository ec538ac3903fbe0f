namespace Zimbler.Level;

/// <summary>Changes of clip along a path. Of several that are passed in one frame, only the first counts.</summary>
public sealed class AnimationKeyframeList : KeyframeList<AnimationKeyframe, AnimationKeyStruct, ChaseHandlerPath>
{
    public ClipPlayer? m_Animation;
    public string[] m_AnimationNames = [];

    public override string targetPropertyName => "Animation Trigger";

    public override AnimationKeyStruct defaultKeyValue => new();

    public override void UpdateMovingObject(KeyframePair pair, PathMover mover)
    {
        int before = pair.lastIndex;
        pair.lastIndex = CountPassed(mover.Distance, before);
        if (pair.lastIndex != before && before < CountOnPath() && pair.Target is ChaseHandlerPath target)
        {
            Apply(target, Keyframes[before].Value);
        }
    }

    public override void Apply(ChaseHandlerPath target, AnimationKeyStruct value) => target.PathAnimation(value);
}
