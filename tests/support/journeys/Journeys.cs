using System.Reflection;
using Xunit.Sdk;

namespace Tests;

/// <summary>What the tests and the album both know about journeys.</summary>
internal static class Journeys
{
    /// <summary>Steps the world through the frame of a mark. The album puts its own drawing here.</summary>
    public static Action<World, string> DrawFrame { get; set; } = (world, _) => world.Step(Camera.RenderAll);

    public static IEnumerable<Journey> All => typeof(Journeys).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods().Where(method => method.IsDefined(typeof(JourneyAttribute))))
        .SelectMany(Of);

    /// <summary>One journey for each row of arguments.</summary>
    public static IEnumerable<Journey> Of(MethodInfo method) => method.GetParameters().Length == 0
        ? [new Journey(method, [])]
        : method.GetCustomAttributes<DataAttribute>().SelectMany(data => data.GetData(method)).Select(row => new Journey(method, row));
}
