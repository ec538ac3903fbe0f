namespace Engine;

/// <summary>Something that lies over the whole game and takes the mouse where it does. Positions are pixels from the bottom left.</summary>
public interface IPointerClaimant
{
    /// <summary>While a text field of its own is written in, it gets the keys and the game does not.</summary>
    bool TakesKeys { get; }

    bool Covers(Vector2 position);

    /// <summary>Told of every move; <paramref name="claimed"/> is false while the mouse belongs to the game.</summary>
    void MoveMouse(Vector2 position, bool claimed);

    void SetButton(bool held);

    void TurnWheel(float notches);

    void SetKey(Key key, bool held);

    void Type(char letter);
}
