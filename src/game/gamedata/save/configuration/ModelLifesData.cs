namespace Zimbler.Data;

/// <summary>The number of free lives under the lives test.</summary>
[Version(0, 0, 1)]
public sealed class ModelLifesData
{
    public int Lifes;
    public string ABName = "";
    public bool IsABTest;
}
