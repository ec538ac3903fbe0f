namespace Tests;

/// <summary>The whole game from the start of the program, with the means to be a returning player and to break things.</summary>
public abstract class BootTest : GameTest
{
    protected const int SavedSpins = 1234;

    protected static bool IsBooting => InitialLoadingScreen.Instance != null;

    /// <summary>Leaves a data folder as after a first level, and a program that has not started yet.</summary>
    protected void HavePlayedBefore()
    {
        BootToShip();
        GameProgress.Instance.HasPlayedFirstLevel = true;
        GameProgress.Instance.ReplicatorSpins = SavedSpins;
        Player.Quit();
    }

    /// <summary>Answers the way to mend it.</summary>
    protected Action BreakScene(string name, string? text = null)
    {
        string file = $"scenes/{name}.scene";
        string sound = Files.Read(file)!;
        AddFile(file, text);
        return () => AddFile(file, sound);
    }

    protected static LocalBackend DemandVersion(string version, string? link = null)
    {
        var backend = new LocalBackend { Available = true };
        backend.ConfigData = new ScriptData().Add("Android_MinimumClientVersion", version).Add("UpdateLink_Android", link);
        Backend.Client = backend;
        return backend;
    }
}
