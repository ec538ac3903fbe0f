using System.Buffers.Text;
using System.Runtime.InteropServices;

namespace Zimbler.Data;

/// <summary>
/// The adaptor over a second store, with a few more kinds of value. In spite of its name it hides nothing.
/// Nothing in the game uses it.
/// </summary>
public sealed class ObscuredPrefsAdaptor : PrefsAdaptor
{
    public ObscuredPrefsAdaptor(bool unobscured = true) => unobscuredMode = unobscured;

    /// <summary>Always true, whatever is set.</summary>
    public bool unobscuredMode
    {
        get => true;
        set { }
    }

    protected override PreferenceStore Store => PreferenceStore.Open("preferences-2.json");

    public void SetUInt(string key, uint value) => SetInt(key, (int)value);

    public uint GetUInt(string key, uint fallback = 0) => (uint)GetInt(key, (int)fallback);

    public void SetColor(string key, Colour value) => SetByteArray(key, [.. MemoryMarshal.AsBytes(new Span<Colour>(ref value))]);

    public Colour GetColor(string key, Colour fallback = default) =>
        MemoryMarshal.TryRead(GetByteArray(key), out Colour colour) ? colour : fallback;

    public void SetByteArray(string key, byte[] value) => SetString(key, Convert.ToBase64String(value));

    public byte[] GetByteArray(string key, byte fill = 0, int length = 0) =>
        HasKey(key) && Base64.IsValid(GetString(key)) ? Convert.FromBase64String(GetString(key)) : [.. Enumerable.Repeat(fill, length)];
}
