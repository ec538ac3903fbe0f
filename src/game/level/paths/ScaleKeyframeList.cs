namespace Zimbler.Level;

/// <summary>Lets what follows a path grow and shrink along it.</summary>
public sealed class ScaleKeyframeList : KeyframeList<Keyframe<Vector3>, Vector3, Transform>
{
    public override string targetPropertyName => "Scale";

    public override Vector3 defaultKeyValue => Vector3.One;

    public override Vector3 Lerp(Vector3 from, Vector3 to, float t) => Maths.Lerp(from, to, t);

    public override void Apply(Transform target, Vector3 value) => target.LocalScale = value;
}
