namespace Tests;

public sealed class NeverStuckTests : ShipTest
{
    private static readonly Key[] s_Keys = [Key.Escape, Key.Left, Key.Right, Key.Up, Key.Down];

    [Theory]
    [InlineData(Save.New, 1)]
    [InlineData(Save.HalfPlayed, 2)]
    [InlineData(Save.Finished, 3)]
    public void WhateverThePlayerDoesTheHubComesBackToHim(Save save, int seed)
    {
        Board(save);
        Player.FramesPerSecond = 20f;
        var dice = new Random(seed);
        float Between(float from, float to) => Maths.Lerp(from, to, dice.NextSingle());

        for (int round = 0; round < 12; round++)
        {
            for (int deed = 0; deed < 12; deed++)
            {
                // Not along the bottom, from where levels are started.
                var at = new Vector2(Between(0.05f, 0.95f), Between(0.25f, 0.95f));
                switch (dice.Next(6))
                {
                    case 0: Player.Drag(at, new Vector2(Between(-0.5f, 0.5f), Between(-0.6f, 0.6f)), Between(0.1f, 0.4f)); break;
                    case 1: Player.Scroll(dice.Next(-5, 6)); break;
                    case 2: Player.Press(s_Keys[dice.Next(s_Keys.Length)]); break;
                    default: Player.ClickAt(at.X, at.Y); break;
                }

                Player.Wait(Between(0f, 0.5f));
            }

            for (int tries = 0; !IsFree && tries < 60; tries++)
            {
                Player.Wait(0.5f);
                BackOut(tries);
            }

            Assert.True(IsFree, $"Stuck in round {round}, under {UIManager.Instance.TopPanel}.");
        }
    }

    /// <summary>Most panels leave at the back key; a speech wants a click.</summary>
    private void BackOut(int tries)
    {
        if (UIManager.Instance.TopPanel is NarrativePopup && tries % 2 == 0)
        {
            Player.ClickAt(0.5f, 0.5f);
        }
        else if (UIManager.Instance.TopPanel is not ShipHUD)
        {
            Player.Press(Key.Escape);
        }
    }
}
