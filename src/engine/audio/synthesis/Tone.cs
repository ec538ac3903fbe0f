namespace Engine;

/// <summary>All that an instrument needs to know of a note. While it is held, it slides from its key to its end key.</summary>
internal readonly record struct Tone(int Key, int EndKey, float Held, string Vowels)
{
    public float ProgressAt(float seconds) => Maths.InverseLerp(0, Held, seconds);

    public float KeyAt(float seconds) => Maths.Lerp(Key, EndKey, ProgressAt(seconds));

    public static float HertzOf(float key) => 440 * MathF.Pow(2, (key - 69) / 12);
}
