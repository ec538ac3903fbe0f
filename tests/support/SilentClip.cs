namespace Tests;

/// <summary>A clip of a given length with nothing in it.</summary>
public sealed class SilentClip : AudioClip
{
    public float Seconds = 1;

    public override float Length => Seconds;

    protected override short[] Render() => new short[(int)(Seconds * SampleRate)];
}
