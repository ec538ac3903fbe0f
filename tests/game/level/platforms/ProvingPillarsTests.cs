/*
 * Proves the course of pillars by counting the parts below each platform named "Pillar", in scene
 * order. A count of 5 is a top, three drums and a foot; 6 has one drum more.
 */
namespace Tests;

public sealed class ProvingPillarsTests() : ProvingTest("pillars")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((1.5f, "columns ahead"), (5.5f, "the highest"), (7.5f, "low again"));

    /// <summary>The top, its drums and the foot.</summary>
    protected override void AssertProved() => Assert.Equal([5, 5, 6, 6, 5], Scenes.Find(Course)!.Roots
        .SelectMany(root => root.GetInterfacesInChildren<PlatformReference>(true))
        .Where(platform => platform.Name == "Pillar")
        .Select(platform => platform.Transform.ChildCount));
}
