namespace Zimbler.Online;

/// <summary>Base of the typed views over a packet's slots.</summary>
public abstract class GSRTParser(RTData? data = null)
{
    protected RTData Data { get; } = data ?? new RTData();

    public virtual RTData ToRTData() => Data;
}
