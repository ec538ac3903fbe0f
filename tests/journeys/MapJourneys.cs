/*
 * Moves through the galaxy map's three views, Galaxy, Planet and Sector, with clicks and keys, and
 * checks the place and view reached. TheLoop goes from the map into a level and back, Planet
 * visits the four sectors of one planet, Unlocking opens planets and a sector, and Intro watches
 * the opening flight. Each test first sets how many levels have been played, or starts fresh, as
 * that decides what is open.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

public sealed class MapJourneys : MapTest
{
    [Journey(EnglishOnly = true)]
    public void TheLoop()
    {
        Player.FramesPerSecond = 30f;
        BootToShip();
        Player.OpenMap();
        // The two Escapes lead out to the galaxy, so that the way back in can be clicked step by
        // step.
        Press(Key.Escape);
        Press(Key.Escape);
        Picture("galaxy");
        Click(Globe);
        Click(Site);
        Click(Site.GetLevel(0)!);
        Picture("chosen");
        // Kept from the card to check that the landing and the summary name the same level.
        string level = Player.Read("Level Card/Level Name");
        Player.Click(Site.GetLevel(0)!);
        Player.WaitFor<TeleportDownHUD>();
        Assert.Equal(level, Player.Read("Level Name"));
        Finish();
        Player.WaitUntil(() => UIManager.Instance.TopPanel is LevelSummaryPanel && Player.Texts.Contains(level));
        Player.LeaveSummary("Play Again");
        Finish();
        // Play Again must start the very first level once more and not the one after it.
        Assert.Same(Galaxy[0][0][0][0], Game.CurrentLevelField);
        Player.LeaveSummary();

        Player.OpenMap();
        Picture("one level on");
        Assert.True(Site.GetLevel(1)!.IsActiveLevel);

        // Passes the entry in coarse steps of 0.1 and hands over to the player once gameplay has
        // begun.
        void Finish()
        {
            RunUntil(() => Game.state == GameController.State.LevelGameplay, dt: 0.1f);
            Player.PlayToFinish();
        }
    }

    [Journey(EnglishOnly = true)]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Planet(int planet)
    {
        Player.FramesPerSecond = 20f;
        // Gives 11, 24 and 37 played levels for the three planets, enough for the loop to enter
        // all four sectors of each.
        BootWithPlayed(planet * 13 + 11);
        OpenMap(View.Galaxy, planet);
        Picture("galaxy");
        Click(Globe);
        for (int sector = 0; sector < 4; sector++)
        {
            Assert.Equal(((0, planet, sector), View.Planet), (Place, Map.CurrentView));
            Picture($"planet {sector}");
            Click(Site);
            if (sector == 3)
            {
                // Choosing a level must not leave the sector view, as the check below shows.
                Click(Site.GetLevel(1)!);
            }

            Assert.Equal(View.Sector, Map.CurrentView);
            Picture($"sector {sector}");
            // From inside a sector, Right must lead to the next sector seen in the planet view.
            // The check at the head of the next pass depends on it.
            Press(Key.Right);
        }
    }

    [Journey(EnglishOnly = true)]
    public void Unlocking()
    {
        Player.FramesPerSecond = 20f;
        BootWithPlayed(0);
        Map.LockPlanet(0, 0);
        // Asks for the sector view, but a locked planet must be met in the galaxy view, as the
        // first pass checks.
        OpenMap(View.Sector);
        for (int planet = 0; planet < 3; planet++)
        {
            Assert.Equal(((0, planet, 0), View.Galaxy), (Place, Map.CurrentView));
            Picture($"locked {planet}");
            Map.UnlockPlanet(0, planet, null);
            // The short waits catch the opening and the flight halfway; Settle then lets each
            // finish before the next key.
            Player.Wait(0.9f);
            Picture($"opening {planet}");
            Settle();
            Player.Press(Key.Right);
            Player.Wait(0.5f);
            Picture($"flight {planet}");
            Settle();
        }

        MarkPlayed(Galaxy[0][0][0]);
        // One star of the two needed leaves the sector locked and the counter at "1/2". The second
        // star below lets it open.
        Wallet.AddStars(1);
        OpenMap(View.Sector);
        Press(Key.Right);
        Picture("locked sector");
        Assert.Equal("1/2", Site.GetComponentInChildren<SectorCounter>()!.Transform.Find("Stars")!.GetComponentInChildren<Label>()!.Text);
        Wallet.AddStars(1);
        Map.CheckAndUnlockSector(null);
        Player.Wait(1.25f);
        Picture("padlock");
        Player.Wait(1.1f);
        Picture("tokens");
    }

    [Journey(EnglishOnly = true)]
    public void Intro()
    {
        BootWithPlayed(0);
        bool over = false;
        int passed = 0;
        Map.PlayIntroCamera(() => over = true);
        for (int second = 1; second <= 6; second++)
        {
            for (int frame = 0; frame < 60; frame++)
            {
                Step(1);
                // Counts the flyby voices after each single step, as a sound could start and end
                // between two pictures. The highest count is kept and must not be zero.
                passed = Math.Max(passed, Audio.Voices.ToArray().Count(voice => voice.Clip.Name == "flyby"));
            }

            // For all six seconds the flight must go on and the map must refuse input.
            Assert.False(over || Map.AcceptsInput);
            Picture($"second {second}");
        }

        Player.WaitUntil(() => over);
        Assert.NotEqual(0, passed);
        Assert.Equal(70f, Distance, 0.01f);

        // The walls that made the sound are gone, and swallow no click.
        Click(Globe);
        Click(Site);
        Assert.Equal(View.Sector, Map.CurrentView);
    }
}
