namespace Zimbler.DevTools;

/// <summary>An indented column of switches, one for each bit from the lowest on.</summary>
internal static class BitSwitches
{
    public static int Draw(Gui gui, ReadOnlySpan<string> labels, int bits)
    {
        for (int bit = 0; bit < labels.Length; bit++)
        {
            bool on = (bits >> bit & 1) != 0;
            bits ^= gui.Indent(32f).Toggle(labels[bit], ref on) ? 1 << bit : 0;
        }

        return bits;
    }
}
