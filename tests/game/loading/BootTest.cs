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

    /// <summary>Makes the first run of all a level that exists.</summary>
    protected void ShipTheBootLevel() => AddFile("data/levels/drift.json", $$"""
        { "$items": [{
          "$use": "Level", "guid": "specialsystemworld0sector0level0", "scene": "{{FirstLevelScene}}",
          "m_Meta": {
            "m_Name": "Drift 0", "m_LocalisedName": "Drift_Level0", "m_IncludeMethod": "AssetBundle", "m_ThemeName": "Theme_Mossbell",
            "m_LightingDay": "themes/mossbell/lighting/day", "m_LightingNight": "themes/mossbell/lighting/night",
            "m_ResourceDropRateBucket": "Nothing",
          },
        }] }
        """);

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
