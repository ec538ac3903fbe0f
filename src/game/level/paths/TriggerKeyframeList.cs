namespace Zimbler.Level;

/// <summary>Events along a path. Each fires once and in order, however many are passed in a frame; going back fires none.</summary>
public sealed class TriggerKeyframeList : KeyframeList<TriggerKeyframe, TriggerKeyStruct, ChaseHandlerPath>
{
    public override string targetPropertyName => "Event Trigger";

    public override void UpdateMovingObject(KeyframePair pair, PathMover mover)
    {
        for (int passed = CountPassed(mover.Distance, pair.lastIndex); pair.lastIndex < passed;)
        {
            TriggerKeyframe key = Keyframes[pair.lastIndex++];
            (pair.Target as ChaseHandlerPath)?.PathTrigger(key.Value, key.Position);
        }
    }

    public override void Apply(ChaseHandlerPath target, TriggerKeyStruct value)
    {
    }
}
