namespace Zimbler.Online;

/// <summary>How much effort goes into getting a packet there.</summary>
public enum DeliveryIntent
{
    Reliable,
    Unreliable,
    UnreliableSequenced,
}
