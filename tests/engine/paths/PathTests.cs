namespace Tests;

public sealed class PathTests : WorldTest
{
    private static readonly Vector3[] s_Bends = [new(0, 0, 0), new(5, 0, -2), new(16, 4, 9), new(-3, 0, 24)];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EqualDistancesAreEqualLengthsOfCurveThroughEveryPoint(bool closed)
    {
        SplinePath path = Spawn<SplinePath>();
        path.SetPoints(s_Bends, closed);
        path.Transform.Position = new Vector3(0, 0, 100);
        float step = path.Length / 300;

        Vector3[] walked = [.. Enumerable.Range(0, 301).Select(i => path.PointAt(i * step) - path.Transform.Position)];

        Assert.All(walked.Zip(walked.Skip(1), Vector3.Distance), length => Assert.InRange(length / step, 0.9f, 1.1f));
        Assert.All(s_Bends, point => Assert.Contains(walked, passed => Vector3.Distance(passed, point) < step));
        Assert.True(Vector3.Distance(walked[^1], closed ? s_Bends[0] : s_Bends[^1]) < 0.01f);
    }

    [Fact]
    public void APlaceOnItIsFoundAgain()
    {
        SplinePath path = Spawn<SplinePath>();
        path.SetPoints(s_Bends);

        Assert.All(Enumerable.Range(0, 50).Select(i => path.Length * i / 49), distance => Assert.Equal(distance, path.DistanceNear(path.PointAt(distance)), 0.05f));
    }

    [Theory]
    [InlineData(false, 25, 10, 10)]
    [InlineData(false, -5, 0, 0)]
    [InlineData(true, 25, 25, 5)]
    public void AMoverStopsAtTheEndsOfAnOpenPathAndLapsAClosedOne(bool closed, float set, float distance, float z)
    {
        PathMover mover = Spawn<PathMover>();
        mover.Path = Spawn<SplinePath>();
        mover.Path.SetPoints([Vector3.Zero, new Vector3(0, 0, 10)], closed);

        mover.Distance = set;

        Assert.Equal(distance, mover.Distance, 0.01f);
        Assert.Equal(z, mover.Transform.Position.Z, 0.01f);
    }
}
