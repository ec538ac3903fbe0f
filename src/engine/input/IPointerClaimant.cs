namespace Engine;

/// <summary>Something that lies over the whole game and takes the mouse where it does. Positions are pixels from the bottom left.</summary>
public interface IPointerClaimant
{
    bool Covers(Vector2 position);

    /// <summary>Told of every move; <paramref name="claimed"/> is false while the mouse belongs to the game.</summary>
    void MoveMouse(Vector2 position, bool claimed);

    void SetButton(bool held);

    void TurnWheel(float notches);
}
