namespace Zimbler.Foundation;

/// <summary>Marks a method that build tools run, in ascending order of <see cref="SortIdx"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class BuildStepAttribute(string description, int sortIdx) : Attribute
{
    public string Description { get; } = description;

    public int SortIdx { get; } = sortIdx;
}

/// <summary>A step before the build.</summary>
public sealed class PreBuildAttribute(string description, int sortIdx = 0) : BuildStepAttribute(description, sortIdx);

/// <summary>A step after the build.</summary>
public sealed class PostBuildAttribute(string description, int sortIdx = 0) : BuildStepAttribute(description, sortIdx);
