/*
 * Drives the ship and its map with random input from a fixed seed and fails when control does not
 * come back. Each of fifteen rounds backs out to a free state, may set out for a chosen place,
 * tries up to fourteen deeds and backs out again. When a deed has started a level, the game is
 * quit from there and booted anew, so that the next round begins on the ship. The camera check
 * hangs on Stepped except during that restart.
 */
namespace Tests;

public sealed class NeverStuckTests() : ShipTest(withEvents: true)
{
    private static readonly Key[] s_Keys = [Key.Escape, Key.Left, Key.Right, Key.Up, Key.Down, Key.Enter];

    private static PlanetMenuController Map => PlanetMenuController.Instance;

    /// <summary>
    /// The null test has to come first, as the later ones read the map.
    /// </summary>
    private static bool IsLeaving => Map == null || Map.IsStartingLevel || Game.state != GameController.State.MainMenu;

    private static bool MapIsFree => Map is { AcceptsInput: true, AllowClicking: true, AllowSwiping: true };

    [Theory]
    [InlineData(Save.New, 1)]
    [InlineData(Save.HalfPlayed, 2)]
    [InlineData(Save.Finished, 3)]
    public void WhateverThePlayerDoesShipOrMapComesBackToHim(Save save, int seed)
    {
        Player.FramesPerSecond = 20f;
        Board(save, () => (Wallet.CurrencyCoins, Wallet.CurrencyGems) = (3000, 50));
        var dice = new Random(seed);
        int deedsOnTheMap = 0;
        Stepped += AssertOneCamera;

        for (int round = 0; round < 15; round++)
        {
            BackOut();
            SetOut(round, dice);
            for (int deed = 0; deed < 14 && !IsLeaving; deed++)
            {
                // Counted before the deed, which may itself close the map or start a level.
                deedsOnTheMap += Map.IsOpen ? 1 : 0;
                DoAnything(dice);
            }

            BackOut();
            if (IsLeaving)
            {
                StartAgainFromTheLevel();
            }
            else if (IsFree)
            {
                Player.Hover("Settings");
            }
        }

        // There are at most 15 x 14 = 210 deeds, so the bounds rule out a run that hardly saw the
        // map or hardly left it.
        Assert.InRange(deedsOnTheMap, 20, 190);
    }

    private static void AssertOneCamera() =>
        Assert.True(IsLeaving || Hub.IsOnScreen != Map.IsOpen, $"Both cameras are {(Map != null && Map.IsOpen ? "on" : "off")}.");

    /// <summary>Chance alone would seldom find the navigation machine, or the way into a room far below.</summary>
    private void SetOut(int round, Random dice)
    {
        // Rounds 1, 4 and 7 take the machine to the map, rounds 0, 3 and 6 leave it for a random
        // unlocked room, and rounds 2, 5 and 8 go on from where the last one ended.
        if (round % 3 == 1 && !Map.IsOpen)
        {
            Enter("Cockpit");
            Player.Click("Navigation Machine");
        }
        else if (round % 3 == 0)
        {
            for (int presses = 0; Map.IsOpen; presses++)
            {
                Assert.True(presses < 10, "The back key does not lead out of the map.");
                Player.Press(Key.Escape);
                Player.Wait(1f);
            }

            BackOut();
            ShipRoomBase[] open = [.. Hub.Rooms.Where(room => room.Unlocked)];
            Enter(open[dice.Next(open.Length)].ID.ID);
        }
    }

    private void DoAnything(Random dice)
    {
        float Between(float from, float to) => Maths.Lerp(from, to, dice.NextSingle());

        var at = new Vector2(Between(0.03f, 0.97f), Between(0.03f, 0.97f));
        switch (dice.Next(8))
        {
            case 0: Player.Drag(at, new Vector2(Between(-0.5f, 0.5f), Between(-0.6f, 0.6f)), Between(0.1f, 0.4f)); break;
            case 1: Player.Scroll(dice.Next(-5, 6)); break;
            case 2: Player.Press(s_Keys[dice.Next(s_Keys.Length)]); break;
            case 3 or 4: Player.ClickAt(at.X, at.Y); break;
            default: Player.ClickAt(Between(0.25f, 0.75f), Between(0.25f, 0.7f)); break;
        }

        Player.Wait(Between(0f, 0.5f));
    }

    /// <summary>Most panels leave at the back key; a speech wants a click, and some popups their button.</summary>
    private void BackOut()
    {
        // Two free checks in a row, half a second apart, are needed, since a panel may still open
        // after the first.
        for (int tries = 0, calm = 0; !IsLeaving && calm < 2; tries++)
        {
            UIPanel? top = UIManager.Instance.TopPanel;
            Assert.True(tries < 120, $"Stuck under {top}.");
            // Odd tries fall through to the branches below, so a speech that clicks do not close
            // meets a button or the back key too.
            if (top is NarrativePopup && tries % 2 == 0)
            {
                Player.ClickAt(0.5f, 0.5f);
            }
            else if (tries % 4 == 3 && top is not (ShipHUD or NavigationHUD) && Array.Find(["OK", "Next", "Spin"], name => Player.CanClick(name)) is { } button)
            {
                Player.Click(button);
            }
            else if (top is not (ShipHUD or NavigationHUD { HoldsInput: false }) || top.GetComponentInChildren<LevelSelectQuestsUI>() is { IsOpen: true })
            {
                Player.Press(Key.Escape);
            }

            Player.Wait(0.5f);
            calm = IsFree || MapIsFree ? calm + 1 : 0;
        }
    }

    private void StartAgainFromTheLevel()
    {
        // The check reads the hub and the map, which are replaced during the restart, so it is
        // taken off until the ship is back.
        Stepped -= AssertOneCamera;
        Player.WaitUntil(() => Game.state != GameController.State.MainMenu);
        Player.Quit();
        BootToShip();
        Stepped += AssertOneCamera;
    }
}
