namespace Zimbler.Foundation;

/// <summary>Base for a build configuration that is kept in code. Nothing in the game uses it.</summary>
public abstract class BuildConfigBase
{
    public abstract BuildConfigBase Instance { get; }

    public abstract string GetData(string key);
}
