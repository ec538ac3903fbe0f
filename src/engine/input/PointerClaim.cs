/*
 * Input.BeginFrame offers each event to Takes before applying it, and true means that the game
 * never sees it. Keyboard events go by whether the claimant takes keys, mouse events by where the
 * mouse is and who owns the current press. The position and the press are remembered between
 * events.
 */
namespace Engine;

/// <summary>Keeps from the game what the mouse does over the claimant. A press ends with whoever it began with.</summary>
public static class PointerClaim
{
    /// <summary>
    /// Kept because wheel, button and focus events carry no position.
    /// </summary>
    private static Vector2 s_Mouse;
    private static bool s_Held;

    static PointerClaim() => World.OnReset(() => (Claimant, s_Mouse, s_Held) = (null, default, false));

    public static IPointerClaimant? Claimant { get; set; }

    internal static bool Takes(in InputEvent next)
    {
        // Events without a pointer have id 0, which is the mouse's, so keys and the wheel pass
        // this test too.
        if (Claimant is not { } claimant || next.PointerId != Input.MousePointer)
        {
            return false;
        }

        if (next.What == InputEvent.Kind.Typed || next.Key > Key.MouseMiddle)
        {
            return TakesKey(claimant, next);
        }

        bool moves = next.What is InputEvent.Kind.PointerDown or InputEvent.Kind.PointerMoved or InputEvent.Kind.PointerUp;
        s_Mouse = moves ? next.Position : s_Mouse;
        // A press begun over the claimant stays claimed when dragged off it; one that the game
        // holds stays the game's when dragged onto it.
        bool claimed = s_Held || !Input.IsHeld(Key.MouseLeft) && claimant.Covers(s_Mouse);
        if (moves)
        {
            claimant.MoveMouse(s_Mouse, claimed);
        }

        if (!claimed)
        {
            return false;
        }

        PointerRouter.LoseMouse();
        switch (next.What)
        {
            case InputEvent.Kind.PointerDown or InputEvent.Kind.PointerUp:
                claimant.SetButton(s_Held = next.What == InputEvent.Kind.PointerDown);
                return true;
            case InputEvent.Kind.Wheel:
                claimant.TurnWheel(next.Notches);
                return true;
            case InputEvent.Kind.FocusLost:
                claimant.MoveMouse(s_Mouse, claimed: false);
                claimant.SetButton(s_Held = false);
                // False, so that the game releases what it holds as well.
                return false;
            default:
                // Releases of the right and middle buttons pass, so that one the game saw go down
                // can come up.
                return moves || next is { What: InputEvent.Kind.KeyDown, Key: Key.MouseRight or Key.MouseMiddle };
        }
    }

    // Both sides hear of a release, because the press may have gone to either.
    private static bool TakesKey(IPointerClaimant claimant, in InputEvent next)
    {
        if (next.What == InputEvent.Kind.KeyUp)
        {
            claimant.SetKey(next.Key, held: false);
            return false;
        }

        if (claimant.TakesKeys && next.What == InputEvent.Kind.Typed)
        {
            claimant.Type(next.Letter);
        }
        else if (claimant.TakesKeys)
        {
            claimant.SetKey(next.Key, held: true);
        }

        return claimant.TakesKeys;
    }
}
