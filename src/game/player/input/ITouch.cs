namespace Zimbler.Player;

/// <summary>A finger on the screen, or the mouse while its button is held. Read it during the call and keep no reference.</summary>
public interface ITouch
{
    TouchPhase phase { get; }

    /// <summary>Pixels from the bottom left corner.</summary>
    Vector2 position { get; }

    int fingerId { get; }

    /// <inheritdoc cref="PointerEvent.RepeatsPressOnControl"/>
    bool RepeatsPressOnControl => false;
}
