using Zimbler;

namespace Tests;

public sealed partial class TestPlayer
{
    private static MemoryDataFolder Data => (MemoryDataFolder)World.Doors.DataFolder;

    /// <summary>Starts the program, which goes on into the level if one is named. No frame has passed yet.</summary>
    public void Launch(string? level = null) => ZimblerGame.Start(level);

    /// <summary>Starts the program and waits until the loading screen has gone.</summary>
    public void Boot()
    {
        Launch();
        WaitUntil(() => GameController.Instance != null && InitialLoadingScreen.Instance == null && TopPanel != null, "the loading screen to go");
        Wait(SettlingSeconds);
    }

    /// <summary>Closes the window, which saves. The next boot finds the same data folder.</summary>
    public void Quit()
    {
        m_Test.World.Quit();
        End(Data);
    }

    /// <summary>Ends the program in this frame, with no chance to save. The next boot finds what was written by now, or the given data.</summary>
    public void Kill(MemoryDataFolder? leaving = null) => End((leaving ?? Data).Copy());

    /// <summary>
    /// Walks the road and answers what a kill in any of its frames would have left, each with what the note said in that frame.
    /// Frames that changed neither are left out. Go on with <c>Kill(data)</c> and <see cref="Boot"/>.
    /// </summary>
    public List<(MemoryDataFolder Data, T Note)> DataAtEveryFrame<T>(Action road, Func<T> note)
    {
        List<(MemoryDataFolder Data, T Note)> kept = [];
        void Keep()
        {
            T now = note();
            if (kept.Count == 0 || !kept[^1].Data.HasSameFiles(Data) || !Equals(kept[^1].Note, now))
            {
                kept.Add((Data.Copy(), now));
            }
        }

        Keep();
        m_Test.Stepped += Keep;
        road();
        m_Test.Stepped -= Keep;
        return kept;
    }

    public List<MemoryDataFolder> DataAtEveryFrame(Action road) => DataAtEveryFrame(road, () => 0).ConvertAll(kept => kept.Data);

    /// <summary>
    /// Walks the road, which begins with a boot, again and again from the data as it is now. Each time he breaks off
    /// one step later, at last after the whole road, and does the other thing instead: Escape, a kill, and the checks.
    /// </summary>
    public void BreakOffAtEveryStep(Action road, Action instead)
    {
        MemoryDataFolder start = Data.Copy();
        bool finished = false;
        for (int steps = 0; !finished; steps++)
        {
            Kill(start);
            finished = Walk(road, steps);
            string where = finished ? "after the last step" : $"before step {steps + 1} ({LastStep})";
            try
            {
                instead();
            }
            catch (Exception failure)
            {
                throw new InvalidOperationException($"Breaking off {where}: {failure.Message}", failure);
            }
        }
    }

    private bool Walk(Action road, int steps)
    {
        Action? habit = BeforeEveryStep;
        BeforeEveryStep += () => _ = steps-- > 0 ? 0 : throw new BrokenOff();
        try
        {
            road();
            return true;
        }
        catch (BrokenOff)
        {
            return false;
        }
        finally
        {
            BeforeEveryStep = habit;
        }
    }

    private void End(MemoryDataFolder leaving)
    {
        m_Steering = new SimulatedPlayer();
        m_Test.Restart(leaving);
    }

    private sealed class BrokenOff : Exception;
}
