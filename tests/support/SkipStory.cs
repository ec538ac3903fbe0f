namespace Tests;

/// <summary>Takes the place of the first beat, while all others are empty: the ship is reached, Mossbell is open and the wheel needs no lesson.</summary>
public sealed class SkipStory : ActionUnit
{
    private static string[]? s_Beats;

    public static void LayOver(MemoryContentSource files)
    {
        foreach (string beat in s_Beats ??= [.. files.List().Where(file => file.StartsWith("flow/story/", StringComparison.Ordinal))])
        {
            files.Write(beat, """{ "steps": [] }""");
        }

        files.Write("flow/story/GoodMorning.flow", """{ "steps": ["SkipStory", { "SetMinProgress": "Replicator", "Number": 1 }] }""");
    }

    protected override void Act()
    {
        LevelManager.Instance[0].PersistentData.ReachedSpaceship = true;
        LevelManager.Instance[0][0].PersistentData.PlanetUnlocked = true;
    }
}
