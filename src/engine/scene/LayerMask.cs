/*
 * Packs layer numbers into an int, bit n for layer n, and converts to and from int implicitly.
 */
namespace Engine;

/// <summary>A set of layers, one bit each. In content: a list of names, "Everything", or <c>{"except": [...]}</c>.</summary>
public readonly record struct LayerMask(int Value)
{
    public static LayerMask Everything => new(~0);

    public static LayerMask Nothing => default;

    public static implicit operator int(LayerMask mask) => mask.Value;

    public static implicit operator LayerMask(int bits) => new(bits);

    public static LayerMask Of(params ReadOnlySpan<int> layers)
    {
        int bits = 0;
        foreach (int layer in layers)
        {
            // A negative number adds no bit; layers 0 and 3 give 1 | 8 = 9.
            bits |= layer >= 0 ? 1 << layer : 0;
        }

        return bits;
    }

    public static LayerMask Of(params ReadOnlySpan<string> names)
    {
        int bits = 0;
        foreach (string name in names)
        {
            // An unknown name comes back as -1, which the other overload drops.
            bits |= Of(Layers.Number(name));
        }

        return bits;
    }

    public bool Contains(int layer) => (Value >> layer & 1) != 0;
}
