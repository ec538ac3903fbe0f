/*
 * Checks the tools that build and tidy rows: creating, inserting, drawing random rows and sorting
 * loose objects into place. The first test works on a bare transform; the others play a short
 * course written as text, one platform per line, where the first line under the heading is row 0.
 * Rows are 18 apart along z, which the expected positions rely on.
 */
namespace Tests;

public sealed class RowToolTests : CourseTest
{
    [Fact]
    public void NewRowsAreNumberedAndTakeTheHeightOfTheRowBefore()
    {
        Transform root = new SceneObject().Transform;
        Transform first = LevelHelpers.CreateRow(root, manual: true).Transform;
        first.Position = new Vector3(0, 5, 0);
        RandomRows random = LevelHelpers.CreateRandomRow(root).GetComponent<RandomRows>()!;
        Transform inner = random.CreateRow().Transform;
        Transform inserted = LevelHelpers.InsertRow(first).Transform;
        Transform last = LevelHelpers.CreateRow(root, manual: false).Transform;

        // The inserted row stands directly behind the first, although it was created after the
        // random group. This is checked before InsertAfter adds a further group below.
        Assert.Equal([first, inserted, random.Transform, last], root.Children.ToArray());
        Assert.Equal(("Rows 03", 5f, 5f), (last.Name, last.Position.Y, inserted.Position.Y));
        // The row before the first row of a group is the last one inside the preceding group, not
        // the group object itself.
        Assert.Same(inner, LevelHelpers.GetPreviousRow(InsertAfter(random).CreateRow().Transform));

        RandomRows InsertAfter(RandomRows before)
        {
            SceneObject created = LevelHelpers.CreateRandomRow(root);
            // A new group is appended at the end, so it is moved up directly behind the given one;
            // otherwise the plain last row would be its predecessor.
            created.Transform.SiblingIndex = before.Transform.SiblingIndex + 1;
            return created.GetComponent<RandomRows>()!;
        }
    }

    [Fact]
    public void ARandomRowDrawsByWeightAndKeepsItsPlatformsApart()
    {
        Play("* run\nStartLine\nWide\nFinish");
        // Wide keeps its default weight and Small has 5; Wide must not be drawn at all.
        PlatformOverride[] kinds = [new() { m_Name = "Wide" }, new() { m_Name = "Small", m_Weight = 5 }];

        RandomRows.RowCalculation[][] rows = [.. Enumerable.Range(0, 30).Select(row => RandomRows.WarmRow(row, -10, 10, 0, 6, 3, kinds, seed: 7))];

        Assert.All(rows.SelectMany(row => row), platform => Assert.Equal("Small", platform.m_PlatformDetails.m_ObjectName));
        Assert.All(rows, row =>
        {
            float[] places = [.. row.Select(platform => platform.m_XPos).Order()];
            // Pairs each place with its right neighbour in sorted order. A row with a single
            // platform yields no pair, which is why some row must hold more than two.
            Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(pair.Second - pair.First >= 4));
        });
        Assert.Contains(rows, row => row.Length > 2);
    }

    [Fact]
    public void ALooseObjectIsSortedIntoTheRowThatItStandsInAndCompanionsJoinTheirPlatform()
    {
        SceneObject[] level = Play("""
            * run
            StartLine
            Wide { "components": { "PlatformCompanion": { "m_ObjectsList": { "m_ReferencedTypeName": "Burr", "m_PositionOffset": [9, 0, 0] } } } }
            Wide
            Finish
            """);
        Transform loose = new SceneObject().Transform;
        // At z 40 the nearest row is number 2 at 36, as row 3 lies at 54. The object changes its
        // parent but keeps its world position.
        loose.Position = new Vector3(1, 2, 40);

        RowHelper.MoveObjectIntoNearestRow(loose, "Obstacles");

        Assert.Equal(("/Level Data/Rows 02/Obstacles", new Vector3(1, 2, 40)), (loose.Parent!.SceneObject.Path, loose.Position));
        // The companion belongs to the first Wide, in row 1 at z 18, and its offset of 9 is added
        // to that.
        Assert.Equal([new Vector3(9, 0, 18)], PlacesOf("Burr", level));
    }
}
