namespace Zimbler.Online;

/// <summary>The numbered slots of a packet. One that was never written, or holds another type, reads as nothing.</summary>
public sealed class RTData
{
    private readonly SortedDictionary<int, object?> m_Slots = [];

    public long? GetLong(int slot) => m_Slots.GetValueOrDefault(slot) as long?;

    public string? GetString(int slot) => m_Slots.GetValueOrDefault(slot) as string;

    public void SetLong(int slot, long? value) => m_Slots[slot] = value;

    public void SetString(int slot, string? value) => m_Slots[slot] = value;

    public override string ToString() => string.Join(" ", m_Slots);
}
