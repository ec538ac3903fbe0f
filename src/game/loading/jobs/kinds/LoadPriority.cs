namespace Zimbler.Loading;

/// <summary>How urgent a scene load is.</summary>
public enum LoadPriority
{
    Low,
    Normal,
    High,
}
