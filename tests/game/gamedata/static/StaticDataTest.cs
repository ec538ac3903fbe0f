namespace Tests;

/// <summary>A world in which a test can ship collections of its own and hold the next random draw.</summary>
public abstract class StaticDataTest : WorldTest
{
    protected static string Envelope(string data, int appVersion = 1000000, long timestamp = 100) =>
        $$"""{ "AppVersion": {{appVersion}}, "Timestamp": {{timestamp}}, "Data": {{data}} }""";

    /// <summary>Replaces a manager's shipped copy; call it before the manager is first touched.</summary>
    protected void Ship<TManager>(string data) => AddFile(ShippedFileOf<TManager>(), Envelope(data));

    protected static string ShippedFileOf<TManager>() => $"Resources/PreCache/meta.StaticData_{typeof(TManager).Name}.json";

    protected internal static T Read<T>(string json)
    {
        var result = SerializerConstructor.GetSerializer().TryRead(json, out T? value);
        Assert.True(result.Succeeded, result.ToString());
        return value!;
    }

    /// <summary>From now on every draw lands at this fraction of its range.</summary>
    protected void HoldChanceAt(double fraction) => World.Doors.Random = new HeldRandom(fraction);

    internal sealed class HeldRandom(double fraction) : IRandomSource
    {
        public double Next() => fraction;

        public void Seed(int seed)
        {
        }
    }
}
