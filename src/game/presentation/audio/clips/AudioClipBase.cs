namespace Zimbler.Presentation;

/// <summary>An authored sound. A kind may answer a different clip, volume or pitch each time it is asked.</summary>
public abstract class AudioClipBase : ResettableAsset
{
    public abstract Clip clip { get; }

    /// <summary>For authoring tools; the game does not ask.</summary>
    public virtual void Validate()
    {
    }
}
