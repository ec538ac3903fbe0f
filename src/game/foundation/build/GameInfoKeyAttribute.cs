namespace Zimbler.Foundation;

/// <summary>Tells build tools which setting a member stands for.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class GameInfoKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
