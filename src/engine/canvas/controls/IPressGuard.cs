namespace Engine;

/// <summary>A component that makes the <see cref="Control"/> beside it ignore presses for a while, without changing its look.</summary>
public interface IPressGuard
{
    bool IsOpen { get; }

    /// <summary>The control is about to act.</summary>
    void OnActing();
}
