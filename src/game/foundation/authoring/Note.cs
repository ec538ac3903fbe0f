namespace Zimbler.Foundation;

/// <summary>A remark for other authors on a scene object.</summary>
public sealed class Note : Component
{
    public string note = "";
}
