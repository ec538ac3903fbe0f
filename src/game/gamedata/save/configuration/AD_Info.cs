namespace Zimbler.Data;

/// <summary>The setting of one advert offer: "LivesOver", "RerollSpin", "CostumeUpgrade" or "DoubleReward".</summary>
public sealed class AD_Info
{
    public string id = "";
    public int value;
    public bool enable;
}
