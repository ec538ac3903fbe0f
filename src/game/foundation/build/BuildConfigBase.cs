namespace Zimbler.Foundation;

/// <summary>Base for a build configuration that is kept in code.</summary>
public abstract class BuildConfigBase
{
    public abstract BuildConfigBase Instance { get; }

    public abstract string GetData(string key);
}
