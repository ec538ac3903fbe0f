namespace Engine;

/// <summary>A message that a clip sends to the animated object when it passes a moment, with at most one argument.</summary>
public sealed class ClipEvent : IAuthoredRecord
{
    public float Time;

    [MessageName]
    public string Method = "";

    public int? Int;
    public float? Float;
    public bool? Bool;
    public string? Text;

    internal object? Argument { get; private set; }

    public void OnLoaded() => Argument = Text ?? Int ?? Float ?? (object?)Bool;
}
