namespace Zimbler.Data;

/// <summary>The kinds of level.</summary>
public enum LevelType
{
    General,
    Rocket,
    Boss,
    Tutorial,
}
