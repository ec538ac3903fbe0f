namespace Engine;

/// <summary>Where a unit is joined to others. Graphs name it by its key, letter for letter.</summary>
public abstract class Port(string key)
{
    public string Key => key;
}

public sealed class ControlInput(string key) : Port(key);
