namespace Zimbler.Level;

/// <summary>The pace along a path, in multiples of the hero's.</summary>
public sealed class MoveSpeedKeyframeList : KeyframeList<Keyframe<float>, float, ChaseHandlerPath>
{
    public override string targetPropertyName => "Move Speed";

    public override float Lerp(float from, float to, float t) => Maths.Lerp(from, to, t);

    public override void Apply(ChaseHandlerPath target, float value) => target.speed = value;
}
