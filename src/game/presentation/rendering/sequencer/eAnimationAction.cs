namespace Zimbler.Presentation;

/// <summary>What a <see cref="QzAnimation"/> can be told to do with a clip.</summary>
public enum eAnimationAction
{
    Play,
    Stop,
    Queue,
}
