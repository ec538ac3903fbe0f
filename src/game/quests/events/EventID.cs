namespace Zimbler.Quests;

/// <summary>The live events. The name is what static data and save files hold.</summary>
public enum EventID
{
    None,
    A01,
    B01,
    X01,
    V01,
    C01,
}
