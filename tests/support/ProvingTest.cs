namespace Tests;

/// <summary>
/// Plays the course "proving-NAME" to its finish at three frame rates, with the mouse and the keys. For the album, add a journey
/// that calls <see cref="PicturesAt"/>.
/// </summary>
public abstract class ProvingTest(string name) : GameTest
{
    protected string Course => $"proving-{name}";

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void IsPlayedToItsEnd(int framesPerSecond)
    {
        Player.FramesPerSecond = framesPerSecond;
        Player.StartLevel(Course);
        Play();
        AssertProved();
    }

    /// <summary>From the first jump to the finish. Override it to act, or to look, on the way.</summary>
    protected virtual void Play() => Player.PlayToFinish();

    /// <summary>What has to hold at the finish.</summary>
    protected abstract void AssertProved();

    /// <summary>A picture at each of these places, counted in rows: 4.5 is the top of the hop from row 4.</summary>
    protected void PicturesAt(params (float Row, string Name)[] places)
    {
        Player.StartLevel(Course);
        foreach ((float row, string picture) in places)
        {
            Player.PlayUntil(() => Hero.CurrentPlayerPosition.Z >= row * RowData.Depth, picture);
            Picture(picture);
        }
    }
}
