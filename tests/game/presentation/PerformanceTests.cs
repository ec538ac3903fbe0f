/*
 * Covers how the device's memory picks the quality level, how thresholds remove or disable objects
 * by that level, and how far ahead rows wake. Make writes a one-component template and copies it
 * into the world. The device or the quality must be set before that call, because some components
 * act while they are created.
 */
namespace Tests;

public sealed class PerformanceTests : WorldTest
{
    [Theory]
    [InlineData("2048 3072 4096", 3000, 1)]
    [InlineData("2048 3072 4096", 3072, 1)]
    [InlineData("2048 3072 4096", 8000, Quality.High)]
    [InlineData("", 8000, 0)]
    public void TheQualityClimbsPastEveryLimitBelowTheMemory(string limits, int megabytes, int level)
    {
        World.Doors.Device = new MemoryDevice { MemoryMegabytes = megabytes };
        var groups = limits.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(limit => $$"""{ "RAMLimit": {{limit}} }""");

        Make("PerformanceDetector", $"\"m_PerformanceMatchGroups\": [{string.Join(',', groups)}]");

        Assert.Equal(level, Quality.Level);
    }

    [Theory]
    [InlineData("DestroyOnCreation", 0, true, "gone gone")]
    [InlineData("DestroyOnCreation", 1, true, "on on")]
    [InlineData("DestroyOnStart", 0, true, "on gone")]
    [InlineData("DestroyOnStart", 2, false, "on gone")]
    [InlineData("DisableOnStart", 0, true, "on off")]
    [InlineData("DisableOnStart", 2, true, "on on")]
    public void AThresholdActsAtItsMomentBelowItsLevel(string mode, int level, bool allowed, string createdAndStarted)
    {
        Quality.Level = level;
        string android = allowed ? "true" : "false";
        SceneObject[] both =
        [
            Make("PerformanceThreshold", $$""" "_mode": "{{mode}}", "data": { "minimumLevel": 1, "android": {{android}} } """),
            Make("PerformanceThresholdOld", $$""" "_mode": "{{mode}}", "_minimumLevel": 1, "m_Android": {{android}} """),
        ];
        // Read before the first frame, which separates what happens on creation from what happens
        // on start.
        string[] created = [.. both.Select(StateOf)];

        Step();

        Assert.All(created.Zip(both), pair => Assert.Equal(createdAndStarted, $"{pair.First} {StateOf(pair.Second)}"));
    }

    [Fact]
    public void RowsWakeBeyondTheHaze()
    {
        var looks = Content.Files.Where(file => file.Contains("/lighting/") && file.EndsWith(".asset"))
            .Select(file => Content.Load<StandardShaderSettings>(Path.ChangeExtension(file, null))!);

        // A row must be awake before it comes out of the fog, so the thickest reach of view, the
        // largest FogEnd, may not exceed the distance covered by the lookahead rows.
        Assert.True(looks.Max(look => look.FogEnd) <= PerformanceTweaks.AutoCulling.Lookahead * RowData.Depth);
    }

    /// <summary>
    /// The null test comes first, since a destroyed object equals null and has no state to ask for.
    /// </summary>
    private static string StateOf(SceneObject thing) => thing == null ? "gone" : thing.ActiveSelf ? "on" : "off";

    private SceneObject Make(string component, string fields)
    {
        AddFile(component + ".object", $$"""{ "components": { "{{component}}": { {{fields}} } } }""");
        return Content.Load<SceneObject>(component)!.Copy();
    }
}
