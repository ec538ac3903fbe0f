namespace Zimbler.Data;

/// <summary>The backend's property "AD_Infos".</summary>
[Version(0, 0, 1)]
public sealed class AD_Infos
{
    public AD_Info[] data = [];
}
