namespace Zimbler.Hub;

public sealed partial class ReplicatorRoom
{
    /// <summary>The prize machines. The name is the key of a machine's saved record.</summary>
    public enum eReplicatorColour
    {
        Silver,
        Gold,
        Prism,
        Event,
        Preview,
    }
}
