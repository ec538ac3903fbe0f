/*
 * Checks the track's cursor, meaning the current and the next row, and what depends on it: which
 * rows are switched on, resets, checkpoints, the finish and the wave of platform flips.
 * FindRowIndex places the cursor from a position, while IncrementRow moves it from the object
 * landed on, a distance and a number of rows to look ahead. Rows are RowData.Depth apart, which is
 * 18, so row 3 lies at z 54. Culling follows from moving the cursor, so tests about it call one of
 * these methods first.
 */
namespace Tests;

public sealed class RowTests : TrackTest
{
    [Fact]
    public void ALandingMovesTheCursorAndBeyondTheTrackLiesABlankRow()
    {
        OpenLevel(Row(0), Row(1, Platform()), Row(2), Node("High", """ "BaseRow": {} """, y: 3, z: 54));

        // The distance 35.9 is just short of row 2 at 36, so the current row is 1. Looking two
        // rows ahead gives index 3, the raised row at z 54.
        Track.IncrementRow(InLevel("Row 1/Platform"), 35.9f, 2);
        Assert.Equal((1, 3, 3f), (Track.RowCurrentIndex, Track.RowNext.RowIndex, Track.RowNext.m_Height));

        Track.IncrementRow(InLevel("High"), 54, 1);
        // Past the last row RowNext is still an object, but one without an instance; callers have
        // to test m_Instance and not RowNext.
        Assert.Null(Track.RowNext.m_Instance);

        // A position behind the start is held at row 0.
        Track.FindRowIndex(new Vector3(0, 0, -20));
        Assert.Equal((0, 1), (Track.RowCurrentIndex, Track.RowNext.RowIndex));
    }

    [Fact]
    public void ALandingOffTheRowsRepeatsTheCursorAndOneBeyondThemClearsIt()
    {
        OpenLevel(Rows(3));
        var told = new List<int>();
        Track.OnRowChanged += row => told.Add(row!.RowIndex);

        // The first call sets row 1 and reports it. The second names an object that belongs to no
        // row, so row 1 is reported again. The third lies at 90 / 18 = 5, beyond the three rows:
        // it clears RowCurrent without a report and leaves RowNext at 2.
        Track.FindRowIndex(new Vector3(0, 0, 18));
        Track.IncrementRow(new SceneObject(), 36, 1);
        Track.IncrementRow(InLevel("Row 2"), 90, 1);

        Assert.Equal([1, 1], told);
        Assert.Null(Track.RowCurrent);
        Assert.Equal(2, Track.RowNext.RowIndex);
    }

    [Fact]
    public void TheCursorKeepsToItsBranchAndResumesAtTheNearestCheckpoint()
    {
        // Each branch has a checkpoint at its own x and a normal platform at -x, which puts the
        // normal one at world x 0 in every branch. Only the checkpoints can therefore tell the
        // branches apart by distance.
        static string Branch(string name, bool primary, float x) => Node(
            name, $$""" "BranchPath": { "m_IsPrimary": {{(primary ? "true" : "false")}} } """, x,
            children: [Row(1, Platform("Checkpoint"), Platform(x: -x)), Row(2)]);
        OpenLevel(Row(0), Branch("Left", false, -8), Branch("Middle", true, 0), Branch("Right", true, 8), Branch("Far", false, 16));

        Track.FindRowIndex(Vector3.Zero);
        // Middle and Right are both primary; the later of the two is expected.
        Assert.Equal("Right", Track.RowNext.m_BranchDescription);

        Track.IncrementRow(InLevel("Left/Row 1/Platform"), 18, 1);
        Assert.Same(InLevel("Left/Row 2"), Track.RowNext.m_Instance);

        // From x 1 the checkpoints lie at -8, 0, 8 and 16, so the one of Middle is nearest,
        // although the cursor was on Left before.
        Track.FindRowIndex(new Vector3(1, 0, 18));
        Assert.Same(InLevel("Middle/Row 1"), Track.RowCurrent!.m_Instance);
    }

    [Fact]
    public void OnlyAWindowOfRowsIsOnAndThoseThatComeBackAreReset()
    {
        // The landmark stands at 216 / 18 = row 12, outside the window, and stays on through its
        // own render distance.
        OpenLevel([.. Rows(12), Node("Landmark", """ "ManualRow": { "m_RenderDistanceMax": 500 } """, z: 216)]);
        ResetCounter stays = InLevel("Row 2").AddComponent<ResetCounter>(), returns = InLevel("Row 9").AddComponent<ResetCounter>();

        // Two placements are needed: the first switches row 9 off, the second brings it back and
        // so causes its reset. Row 2 is on both times and must hear nothing.
        Track.FindRowIndex(Vector3.Zero);
        Track.FindRowIndex(new Vector3(0, 0, 7 * RowData.Depth));

        IEnumerable<int> on = Enumerable.Range(0, 12).Where(index => InLevel($"Row {index}").ActiveSelf);
        // With the cursor on row 7, rows 2 to 9 are on: five behind it and two ahead.
        Assert.Equal(Enumerable.Range(2, 8), on);
        Assert.True(InLevel("Landmark").ActiveSelf);
        Assert.Equal(("", "init follow object triggers "), (stays.Heard, returns.Heard));
    }

    /// <summary>
    /// The setting mutes but does not scale here: at 0.1 the source still plays at volume 1.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f)]
    [InlineData(0.1f, 1f)]
    public void RowsAreSilentForAPlayerWhoHasTurnedTheAmbienceOff(float ambience, float heard)
    {
        LocalData.VolumeAmbient = ambience;
        OpenLevel(Row(0, Node("Brook", """ "AudioSource": {} """)));

        Assert.Equal(heard, InLevel("Row 0/Brook").GetComponent<AudioSource>()!.Volume);
    }

    [Fact]
    public void LandingsCullAndBendWithoutAllocating()
    {
        OpenLevel(Rows(30));
        // Looked up beforehand, because the path strings and arrays of ChildrenOf would themselves
        // count as allocations.
        SceneObject[] platforms = [.. Enumerable.Range(0, 30).Select(index => ChildrenOf($"Row {index}/Platform")[0].SceneObject)];
        CalculatedArc? arc = null;
        void RunThrough()
        {
            for (int row = 0; row < platforms.Length; row++)
            {
                Track.IncrementRow(platforms[row], row * RowData.Depth, 1);
                // The arc from the last round is handed back in to be used again. The term row % 3
                // - 1 runs through -1, 0 and 1.
                arc = Track.FindPooledObject(platforms[row])!.GetPrecalculateArc().RecalculateJumpArc(row % 3 - 1, arc);
                Track.FlipPlatforms();
                Step();
            }
        }

        // Two unmeasured rounds let whatever is created on first use come into being; the third
        // must then allocate exactly nothing on this thread.
        RunThrough();
        RunThrough();
        long before = GC.GetAllocatedBytesForCurrentThread();
        RunThrough();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void TheRootKnowsTheFinishAndEveryCheckpointAlsoAfterCulling()
    {
        string checkpoint = Node("Gate", """ "ScoreAwarder": { "m_Category": "Checkpoint" } """);
        OpenLevel(Row(0, Node("Other", """ "ScoreAwarder": {} """)), Row(1, checkpoint), Row(8, checkpoint), Row(9, Node("End", """ "PlatformScoreTarget": {} """)));
        // Placing the cursor at the start culls rows 8 and 9, so the second checkpoint at 8 * 18 =
        // 144 and the finish at 162 have to be known although their rows are off.
        Track.FindRowIndex(Vector3.Zero);
        Step();

        LevelRoot root = LevelHelpers.GetLevelRoot()!;
        Assert.Equal([18, 144], root.GetCheckPoints().Select(awarder => awarder.Transform.Position.Z));
        Assert.Equal(162, root.FinalPlatform.Z);
    }

    [Fact]
    public void AFlipRunsDownTheTrackAsAWaveAndEndsExactlyOnTheNextSide()
    {
        OpenLevel(Row(0, Platform("Flip")), Row(3, Platform("Flip")));
        PlatformFlip near = InLevel("Row 0").GetComponentInChildren<PlatformFlip>()!, far = InLevel("Row 3").GetComponentInChildren<PlatformFlip>()!;

        Track.FlipPlatforms();
        // The wave has turned row 0 after half a second but has not yet changed row 3; 0.35
        // seconds later row 3 stands exactly upside down.
        Run(0.5f);
        Assert.Equal((ePlatformProperty.Death, ePlatformProperty.None), (near.SideType, far.SideType));
        Run(0.35f);
        Assert.Equal(-1, far.Transform.GetChild(0).Up.Y, 5);

        // Two calls without a frame between them have to leave the far platform on None with its
        // pivot upright, not somewhere in mid-turn.
        Track.FlipPlatforms();
        Track.FlipPlatforms();
        Run(1);
        Assert.Equal(ePlatformProperty.None, far.SideType);
        Assert.Equal(1, far.Transform.GetChild(0).Up.Y, 5);
    }

    /// <summary>
    /// Writes down the reset calls in the order they arrive. Init and ResetObject come as
    /// overrides, the other two as messages by name, so renaming those methods would silence them.
    /// </summary>
    private sealed class ResetCounter : PlatformMovmentBase
    {
        public string Heard { get; private set; } = "";

        public override void Init() => Heard += "init ";

        public override void ResetObject() => Heard += "object ";

        protected override void SetUp()
        {
        }

        [Callable]
        private void ResetFollowObject() => Heard += "follow ";

        [Callable]
        private void ResetTriggers() => Heard += "triggers ";
    }
}
