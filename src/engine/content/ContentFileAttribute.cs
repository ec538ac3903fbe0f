namespace Engine;

/// <summary>Gives an asset class or a <see cref="SceneFormat"/> a file extension of its own; such a file needs no "$type".</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ContentFileAttribute(string extension) : Attribute
{
    public string Extension { get; } = extension;
}
