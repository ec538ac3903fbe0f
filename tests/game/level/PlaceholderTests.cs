namespace Tests;

public sealed class PlaceholderTests : TrackTest
{
    [Fact]
    public void TheIdentifierWinsAndANameAloneIsEnough()
    {
        // Four cases: a wrong name with a good identifier, a good name with an unknown identifier,
        // a decoration, and a platform reference to a name that exists among the decorations
        // alone. The last must stay empty and be reported with its path.
        OpenLevel(
            Node("Renamed", """ "PlatformReference": { "m_ReferencedTypeName": "Old", "m_ReferenceIdentifier": "id-normal" } """),
            Node("Stale", """ "PlatformReference": { "m_ReferencedTypeName": "Normal", "m_ReferenceIdentifier": "gone" } """),
            Place("DecorationReference", "Tree", name: "Tree"),
            Place("PlatformReference", "Tree", name: "Wrong kind"));

        Assert.Equal("Normal", Track.FindPooledObject(ChildrenOf("Renamed")[0].SceneObject)!.m_ObjectName);
        // Found by its name, the placeholder takes over the identifier of the record, so "gone"
        // has become "id-normal".
        Assert.Equal("id-normal", InLevel("Stale").GetComponent<ObjectReference>()!.ReferenceIdentifier);
        Assert.Null(Track.FindPooledObject(Assert.Single(ChildrenOf("Tree")).SceneObject));
        Assert.Empty(ChildrenOf("Wrong kind"));
        ExpectError("Cannot find PlatformReference - Tree (t/level.scene: /Level Data/Wrong kind)");
    }

    [Fact]
    public void APlatformWhoseTemplateIsMissingIsShownByAStandIn()
    {
        // The list is emptied before the level opens, because placeholders are filled during
        // opening.
        Track.GetPlatform("Checkpoint")!.m_PlatformTemplateList[0].PlatformTemplates = [];

        OpenLevel(Row(0, Platform("Checkpoint", x: 3)));

        Renderer standIn = InLevel("Row 0/Platform").GetComponentInChildren<Renderer>()!;
        Assert.Equal((null, new Vector3(3, 0, 0)), (standIn.Mesh, standIn.Transform.Position));
    }

    [Fact]
    public void VariantsDifferAlongALevelButNotBetweenItsLoads()
    {
        // Opens the same twenty rows and returns the template name chosen in each. The scene is
        // unloaded and a frame stepped, so that the second call reads new objects and not those of
        // the first.
        string[] Variants()
        {
            OpenLevel(Rows(20));
            string[] names = [.. Enumerable.Range(0, 20).Select(index => ChildrenOf($"Row {index}/Platform")[0].Name)];
            Scenes.Unload("level");
            Step();
            return names;
        }

        string[] first = Variants();
        // Both templates must occur among the twenty; otherwise the comparison of the two loads
        // would also hold for a choice that never varies.
        Assert.Equal(["disc", "hex"], first.Distinct().Order());
        Assert.Equal(first, Variants());
    }

    /// <summary>
    /// Pieces are 2 high. From 3.5 the base hangs at -3.5, which is the ground at 0. From 20 it
    /// ends at -6, still 14 above the ground, because the record has just four pieces.
    /// </summary>
    [Theory]
    [InlineData(-3, "top 0")]
    [InlineData(0.5f, "top 0")]
    [InlineData(3.5f, "top 0, middle -2, base -3.5")]
    [InlineData(20, "top 0, middle -2, middle -4, base -6")]
    public void ACollapsersColumnReachesTheGroundAsFarAsItsPiecesGo(float height, string column)
    {
        // Lists the pieces from top to bottom with their local heights, so the expected text does
        // not depend on the order of the children.
        static string Column(string path) => string.Join(
            ", ", ChildrenOf(path).OrderBy(piece => -piece.LocalPosition.Y).Select(piece => $"{piece.Name} {piece.LocalPosition.Y}"));
        OpenLevel(Row(0, Platform("Column", y: height)), Row(1, Platform("Column", y: 5)));
        Assert.Equal(column, Column("Row 0/Platform"));

        // This platform was built for height 5 and is then moved, so the update has to add, drop
        // or shift pieces until the column equals one built at the new height.
        PlatformReference moved = InLevel("Row 1/Platform").GetComponent<PlatformReference>()!;
        moved.Transform.LocalPosition = new Vector3(0, height, 0);
        moved.UpdateCentreSection(movable: false);
        Assert.Equal(column, Column("Row 1/Platform"));
    }

    [Fact]
    public void AChunkIsFilledMirroredAndRegisteredOnceAlsoInACopy()
    {
        AddFile("t/chunk.object", Node("chunk", "", children:
        [
            Node("Row", """ "TemplateRow": {} """, x: 1, children: Platform(x: 4)),
            Node("Decorations", "", children: Place("DecorationReference", "Tree", x: 20, name: "Tree")),
        ]));
        // Mirroring negates x: the platform at 1 + 4 = 5 comes to -5 and the tree at 20 to -20,
        // while z stays at the 18 of the stretch.
        OpenLevel(Row(0), Node("Stretch", """ "TemplateReference": { "m_Template": "t/chunk", "m_Mirror": true } """, z: 18));
        Track.FindRowIndex(Vector3.Zero);
        Assert.Same(InLevel("Stretch/chunk/Row"), Track.RowNext.m_Instance);

        // The copy brings its filled chunk along. A second filling would give the stretch two
        // children, which Assert.Single below would catch.
        InLevel("Stretch").Copy(InLevel("Row 0").Transform);
        foreach (string stretch in new[] { "Stretch", "Row 0/Stretch" })
        {
            Assert.Single(ChildrenOf(stretch));
            Assert.Equal(new Vector3(-5, 0, 18), Assert.Single(ChildrenOf($"{stretch}/chunk/Row/Platform")).Position);
            Assert.Equal(-20, InLevel($"{stretch}/chunk/Decorations/Tree").Transform.Position.X);
        }
    }

    [Fact]
    public void APlaceholderMadeInCodeFillsItselfWhenItStartsAndPassesOnOnlyADeath()
    {
        TriggerLog parent = Spawn<TriggerLog>();
        SceneObject enemy = LevelHelpers.CreateEnemyReference("Guard", "Tree", parent.Transform);
        SceneObject? created = null;
        // The callback is set before the first step, since the placeholder is filled when it
        // starts.
        enemy.GetComponent<EnemyReference>()!.RefLoadedCallback = instance => created = instance;
        Step();
        Assert.Same(enemy.Transform, created!.Transform.Parent);

        enemy.SendMessage("DoTrigger", "Landing");
        enemy.SendMessage("DoTrigger", "Death");
        Assert.Equal(["Death"], parent.Names);
    }

    [Fact]
    public void ARecordsPoolIsFilledOnFirstUseAndLendsEachInstanceOnce()
    {
        // The Tree record has an object count of 2, so two instances can be taken and the third
        // attempt fails.
        AssetPool pool = Track.GetObject("Tree")!.GetPool()!;
        AssetToken first = pool.Take();
        Assert.NotSame(first, pool.Take());
        Assert.False(pool.TryTake(out _));

        first.AssetSceneObject!.SetActive(true);
        first.Return();
        // Returning the same token twice must count once: FreeInstances is 1 and not 2, as the
        // other instance is still lent out.
        first.Return();
        Assert.Equal((1, false), (Track.GetObject("Tree")!.GetPool()!.FreeInstances, first.AssetSceneObject.ActiveSelf));
        Assert.Same(Track.StoreTransform, first.AssetTransform!.Parent);
    }

    /// <summary>
    /// Sits on the parent and records in order the triggers that a placeholder below it passes on.
    /// </summary>
    private sealed class TriggerLog : Component
    {
        public List<string> Names { get; } = [];

        [Callable]
        private void DoTrigger(string name) => Names.Add(name);
    }
}
