/*
 * Judges levels by playing them: Start sets the conditions and waits for gameplay, and PlayOut
 * then plays to the finish or until the continues are used up, and records the run in an Outing.
 * The callers differ in what they do with the saved game. PlayAfresh begins with an empty one,
 * WhatCannotBeHad keeps it from run to run but may roll it back, and MissionsLeftOpen carries it
 * through the levels of a sector. FinishesUnsteered uses neither helper and feeds the pointer
 * itself.
 */
using System.Runtime.CompilerServices;
using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>Has whole levels played by players with limits, falls and all.</summary>
public abstract class JudgingTest : GameTest
{
    /// <summary>
    /// Five falls are forgiven; the sixth ends the run unfinished.
    /// </summary>
    protected const int MostContinues = 5;

    private const int MostRunsForEverything = 8;
    /// <summary>
    /// Skill 0 is kept for runs 0 to 3 of WhatCannotBeHad; runs 4 to 7 then take 1, 2, 0 and 1.
    /// </summary>
    private const int Skills = 3;

    /// <summary>One run, in a game of its own. He gives up when he has used all his continues and falls again.</summary>
    protected Outing PlayAfresh(string level, SimulatedLimits limits, int seed, Hardship hardship = Hardship.None, bool weighsFrames = false)
    {
        Player.Kill(new MemoryDataFolder());
        Start(level, limits, seed, hardship);
        return PlayOut(hardship, weighsFrames);
    }

    /// <summary>Plays again and again with one saved game, and names what he still lacks when he gives up.</summary>
    protected List<string> WhatCannotBeHad(string level)
    {
        var stock = new LevelStock(level);
        // Stands until a run reaches the finish, and so is the answer when none of them does. It
        // also lets the loop begin, which ends on an empty list.
        List<string> lacking = ["the finish"];
        long blueCoins = 0;
        for (int run = 0; run < MostRunsForEverything && lacking.Count > 0; run++)
        {
            // Copied before the level starts, so that a run can be undone by killing the game and
            // going on from this copy.
            MemoryDataFolder before = ((MemoryDataFolder)World.Doors.DataFolder).Copy();
            Start(level, SimulatedLimits.Person, run, Hardship.None);
            LevelField field = Game.CurrentLevelField!;
            bool blueCoinsShow = PickupModelBlueCoin.MissionOf(field) != null;

            // A secret route may need another skill than the first.
            Hero.SetActivatedSkill(Math.Max(0, run - 3) % Skills);
            if (!PlayOut(Hardship.None).Finished)
            {
                // A run without a finish leaves no trace in the save, and the list from the last
                // finished run stays as it was.
                Player.Kill(before);
                continue;
            }

            // Gathered outside the save as bits, because a rollback would lose them: coins 0 and 2
            // in one run give 5, and coin 1 in a later one makes it 7.
            blueCoins |= Game.BlueCoinsRaw;
            lacking =
            [
                .. stock.Missing("CurrencyB", field.PersistentData.RawZimbleBeansCollected),
                .. stock.Missing("CurrencyC", field.PersistentData.RawSecretRoutesCollected),
                .. stock.Missing("Character", field.PersistentData.RawCharactersCollected),
                .. stock.Missing("BlueCoin", blueCoins),
                .. QuestManager.Instance.GetAllQuestsForLevel(field).Where(star => !star.IsComplete).Select(star => $"the star {star.ID}"),
            ];
            Player.Quit();

            // Blue coins vanish with their star, so he does not keep that before he has had each.
            if (blueCoinsShow && blueCoins != stock.BlueCoins)
            {
                Player.Kill(before);
            }
        }

        return lacking;
    }

    /// <summary>Plays through the levels of a sector twice at most, and names its missions that are open then. Counts of levels may take longer.</summary>
    protected List<string> MissionsLeftOpen(Sector sector)
    {
        string[] levels = [.. sector.Select(level => Path.GetFileNameWithoutExtension(level.Path)!)];
        List<string> open = ["all"];
        // Levels are taken in turn, not twice in a row: with six levels, run 6 is back at the
        // first. The run number is also the seed, so the second visit goes differently.
        for (int run = 0; run < 2 * levels.Length && open.Count > 0; run++)
        {
            string level = levels[run % levels.Length];
            Start(level, SimulatedLimits.Person, run, Hardship.None, TakeBoosts);
            if (MissionsOnOffer().Find(mission => !mission.CountsThisRun) is { } choosy)
            {
                // Outfit and hour are changed inside a running game, so the level is left and
                // started again for the run to begin with them. Find picks a single mission;
                // others that need dressing have to wait for a later run.
                DressFor(choosy);
                Player.Quit();
                Start(level, SimulatedLimits.Person, run, Hardship.None, TakeBoosts);
            }

            PlayOut(Hardship.None);
            // FindAll makes a list of its own, so collecting a mission cannot disturb the walk
            // through it.
            MissionsOnOffer().FindAll(mission => mission.IsComplete).ForEach(mission => QuestSaveFile.Instance.CollectQuest(mission));
            open = [.. QuestManager.Instance.GetAllQuestsForSector(Game.CurrentLevelField!.Sector)
                .Where(mission => !mission.IsComplete && mission is not QuestCompleteXLevels)
                .Select(mission => $"{mission.ID} ({mission.GetCompleteSubTaskCount} of {mission.GetTotalSubTaskCount})")];
            Player.Quit();
        }

        return open;

        static List<Quest> MissionsOnOffer() => QuestManager.Instance.GetCurrentQuestsForSector(Game.CurrentLevelField!.Sector);

        // Runs from Start when the level's data is there but gameplay has not begun: earlier there
        // is no current level to ask for missions, and later the boost would miss the beginning.
        static void TakeBoosts()
        {
            foreach (QuestUseConsumable mission in MissionsOnOffer().OfType<QuestUseConsumable>())
            {
                mission.Boost!.IncreaseBoostQuantity(1);
                BoostManager.Instance.ActivateBoost(mission.Boost!);
            }
        }
    }

    /// <summary>Whether the hero gets to the finish when nobody steers.</summary>
    protected bool FinishesUnsteered(string level, bool clicking)
    {
        Player.Kill(new MemoryDataFolder());
        Player.StartLevel(level);
        var middle = new Vector2(Screen.Width * 0.5f, Screen.Height * 0.3f);
        for (int clicks = 0; Hero.PlayerState is not (eState.Damaged or eState.Finish); clicks++)
        {
            // A round is two calls of Step(4), counted whether or not he clicks. The bound keeps a
            // level that neither hurts him nor ends from hanging the test.
            Assert.True(clicks < 2000, "The level neither ends nor stops him.");
            foreach (Action<int, Vector2> half in (Action<int, Vector2>[])[InputFeed.PointerDown, InputFeed.PointerUp])
            {
                if (clicking)
                {
                    half(0, middle);
                }

                // Stepping lies outside the condition, so runs with and without clicks pass time
                // in the same portions.
                Step(4);
            }
        }

        return Hero.PlayerState == eState.Finish;
    }

    /// <summary>
    /// Gives a reference to the private field itself, so that Start can flip it in place. The name
    /// must match the field exactly, or the call throws at run time.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "m_IsNightLevel")]
    private static extern ref bool IsNight(LevelMeta level);

    /// <summary>Waits for the hour and puts on the outfit that a mission names.</summary>
    private void DressFor(Quest mission)
    {
        // The hour is put right before outfits are tried, as no outfit helps while the time of day
        // rules the mission out.
        if (mission.Restrictions.Any(rule => rule is TimeOfDayQuestRestriction { CurrentlyValidForRestriction: false }))
        {
            Clock.UtcNow += TimeSpan.FromHours(12);
        }

        CharacterManager wardrobe = CharacterManager.Instance;
        // Stops at the first outfit with which the mission counts and leaves it on; if the hour
        // alone was the trouble, he keeps what he wears.
        for (int tried = 0; !mission.CountsThisRun; tried++)
        {
            Assert.True(tried < wardrobe.CharacterListLength, $"No outfit will do for {mission.ID}.");
            wardrobe.UnlockAllCharacters();
            wardrobe.SetCharacter(tried);
            // The change of character is waited for, since the level set below goes to whoever is
            // the current character.
            Player.WaitUntil(() => wardrobe.CharacterIndex == tried);
            foreach (CostumeLevelQuestRestriction rule in mission.Restrictions.OfType<CostumeLevelQuestRestriction>())
            {
                wardrobe.CurrentCharacter.UserData.OutfitLevel = rule.Level;
            }
        }
    }

    private void Start(string level, SimulatedLimits limits, int seed, Hardship hardship, Action? beforeTheRun = null)
    {
        // Flips the flag in the level's data before the launch reads it, and keeps the new value:
        // a day level gives true, and the check below then wants Track.Day to be false. Without
        // the hardship it is null, which differs from either value, so that check passes.
        bool? night = hardship.HasFlag(Hardship.OtherTimeOfDay) ? IsNight(ShippedLevels.Row(level).Meta!) ^= true : null;
        (int width, int height) = new Variant(hardship.HasFlag(Hardship.TallWindow), Portuguese: false).Size;
        Screen.SetSize(width, height);
        // Seeded before the launch, so that chance in the building of the level repeats as well.
        Chance.Seed(seed);

        // Nothing depends on the frames before the first jump.
        Player.FramesPerSecond = 20;
        Player.Launch(level);
        Player.WaitUntil(() => Game != null && Track != null && Track.CurrentLevelMeta != null);
        beforeTheRun?.Invoke();
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Assert.NotEqual(night, Track.Day);
        Player.FramesPerSecond = hardship.HasFlag(Hardship.Frames30) ? 30 : hardship.HasFlag(Hardship.Frames144) ? 144 : 60;
        Player.Limit(limits, seed);
        // Far more than the six falls that PlayOut puts up with, so that it is PlayOut that ends a
        // hopeless run.
        LivesManager.Instance.NumberOfLives = 99;
    }

    private Outing PlayOut(Hardship hardship, bool weighsFrames = false)
    {
        DangerWatch? dangers = hardship.HasFlag(Hardship.TallWindow) ? new DangerWatch() : null;
        var outing = new Outing { Surprises = dangers?.Surprises ?? [] };
        float start = Time.Now;
        float stretchStart = start;
        bool onCheckpoint = false;
        Hero.CharacterActionCallback += action => onCheckpoint |= action == eAction.Checkpoint;
        while (!outing.Finished && outing.Falls.Count <= MostContinues)
        {
            Player.PlayUntil(SomethingHappens, "the finish");
            // Falls and the finish close a stretch just as checkpoints do: events at 20, 50 and 65
            // seconds give 20, 30 and 15, so the longest is 30.
            outing.LongestStretch = MathF.Max(outing.LongestStretch, Time.Now - stretchStart);
            stretchStart = Time.Now;
            outing.Finished = Hero.PlayerState == eState.Finish;
            if (Hero.PlayerState == eState.Damaged)
            {
                outing.Falls.Add(Track.RowCurrentIndex);
            }
            else if (onCheckpoint && hardship.HasFlag(Hardship.EveryCheckpoint) && !outing.Resumed.Contains(Track.RowCurrentIndex))
            {
                // Noted before he is killed, so that a checkpoint reported again in the same row
                // does not kill him a second time. The death goes here and not to Falls.
                outing.Resumed.Add(Track.RowCurrentIndex);
                Hero.KillPlayer(ePlayerDeaths.Generic);
            }

            // Without this, SomethingHappens would be true at once in the next pass, and the loop
            // would take the old checkpoint for a new one.
            onCheckpoint = false;
        }

        (outing.Seconds, outing.Coins) = (Time.Now - start, Game.CoinsCollected);
        return outing;

        // Asked again and again while he plays, so it doubles as the place for work that must go
        // on all through the run: filling the speed meter, weighing frames and watching dangers.
        bool SomethingHappens()
        {
            ScoreManager meter = Hero.ScoreManager;
            if (hardship.HasFlag(Hardship.TopSpeed) && meter.SpeedMeterLevel < meter.MaxSpeedMeter)
            {
                meter.SetSpeedMeter(meter.MaxSpeedMeter);
            }

            if (weighsFrames)
            {
                outing.WorstFrame.Watch();
            }

            dangers?.Watch();
            return onCheckpoint || Hero.PlayerState is eState.Damaged or eState.Finish;
        }
    }
}
