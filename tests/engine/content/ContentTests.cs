/*
 * Checks how objects, scenes and assets are read from JSON files, copied and kept up to date. The
 * constructor gives each test a lamp and a settings asset that refer to each other, and most tests
 * add files of their own, load or copy them and look at the result. Gadget and its helper types at
 * the end offer one field for each kind of reference or value. The order of life-cycle calls is
 * read from Probe, whose record is emptied by each Take, and faults are read from the log.
 */
using System.Runtime.CompilerServices;

namespace Tests;

public sealed class ContentTests : WorldTest
{
    /// <summary>
    /// Refers to the same child by path as "./Bulb" and by name as "#Bulb", and to the lamp itself
    /// as ".", so that a copy has references of several kinds to redirect.
    /// </summary>
    private const string Lamp = """
        { "components": { "Gadget": {
              "m_Power": 3, "Partner": "./Bulb", "Settings": "t/settings", "Shape": [[0, 0], [1, 1]],
              "Parts": [{ "$type": "FancyPart", "Owner": "." }],
              "Pressed": [{ "target": "#Bulb", "method": "Say", "argument": "on" }] } },
          "children": [{ "name": "Bulb", "components": { "Probe": {} } }] }
        """;

    public ContentTests()
    {
        AddFile("t/lamp.object", Lamp);
        // "Next" names the asset itself and "Template" the lamp that uses it, so loading has to
        // cope with both circles.
        AddFile("t/settings.asset", """{ "$type": "GadgetSettings", "Size": 1, "Next": "t/settings", "Template": "t/lamp" }""");
    }

    [Fact]
    public void ACopyPointsAtItselfAndSharesOnlyAssets()
    {
        Gadget template = Content.Load<Gadget>("t/lamp")!;
        Gadget live = template.Copy();
        // Set on the live object only. It is a property without a mark, not a field, so the copy
        // made next starts at 0 again.
        live.RunTimeCount = 7;

        Gadget copy = live.Copy();
        copy.Partner!.Name = "Second Bulb";
        // Changes the curve of the copy. The template's curve must still give 1 at time 1, which
        // shows that curves are not shared.
        copy.Shape.SetKeys([new CurveKey(1, 5)]);
        // Empties the record, so that the next Take holds only what the event causes.
        Probe.Take();
        copy.Pressed.Invoke();

        Assert.Equal("Second Bulb says 'on'", Probe.Take());
        Assert.Same(copy, Assert.IsType<FancyPart>(copy.Parts[0]).Owner);
        Assert.Equal((3, 0, 1f), (copy.Power, copy.RunTimeCount, template.Shape.Evaluate(1f)));
        // The asset is shared by template and copy, and its "Next" leads back to itself, so all of
        // these are one object.
        Assert.Same(template.Settings, copy.Settings!.Next);
        Assert.Same(template.SceneObject, copy.Settings.Template);
    }

    [Fact]
    public void AFolderTellsThatAFileHasChangedAndReadsItWithoutTheMarkOfItsEditor()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("content-");
        folder.CreateSubdirectory("t");
        // Version and list are taken while the folder is still empty; the zero files checked later
        // come from here.
        var source = new FolderContentSource(folder.FullName);
        (long before, string[] files) = (source.Version, [.. source.List()]);

        // Encoding.UTF8 puts a byte order mark before the text. Read must drop it, or the result
        // would not equal "{}".
        File.WriteAllText(Path.Join(folder.FullName, "t", "lamp.object"), "{}", System.Text.Encoding.UTF8);
        // Notice of a change comes from the file system in its own time, so the test waits up to
        // 20 seconds and goes on as soon as the version differs.
        Assert.True(SpinWait.SpinUntil(() => source.Version != before, TimeSpan.FromSeconds(20)));
        Assert.Equal((0, "t/lamp.object", "{}"), (files.Length, source.List().Single(), source.Read("t/lamp.object")));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void ABranchLayerGoesToAllBelowThatNameNoneOfTheirOwn()
    {
        AddFile("t/street.object", """
            { "branchLayer": 3, "children": [
              { "template": "t/lamp" }, { "template": "t/lamp", "layer": 4 }, { "template": "t/lamp", "branchLayer": 5 }] }
            """);

        List<Transform> parts = [];
        Content.Load<SceneObject>("t/street")!.Copy().GetComponentsInChildren(parts);

        // Depth first: the street, then each lamp followed by its bulb. "layer": 4 holds for the
        // second lamp alone and its bulb still gets 3, while "branchLayer": 5 covers the third
        // lamp and its bulb.
        Assert.Equal([3, 3, 3, 4, 3, 5, 5], parts.Select(part => part.SceneObject.Layer));
    }

    [Fact]
    public void FieldsForAnAbstractComponentGoToTheSubclassThatAUserAdds()
    {
        // The parameter "at" stands for the Collider's Centre, and a single number fills all three
        // axes. The user's "at": 2 therefore replaces (1, 1, 1) with (2, 2, 2), while IsTrigger
        // stays as the template has it.
        AddFile("t/solid.object", """{ "parameters": { "at": ":Collider.Centre" }, "components": { "Collider": { "IsTrigger": true, "Centre": 1 } } }""");

        Collider box = MakeObject("""{ "template": "t/solid", "components": { "BoxCollider": {} }, "at": 2 }""").GetComponent<BoxCollider>()!;

        Assert.Equal((true, new Vector3(2f)), (box.IsTrigger, box.Centre));
    }

    [Fact]
    public void ACopyBelowAnInactiveParentIsPreparedButCreatedOnlyWhenSwitchedOn()
    {
        var shelf = new SceneObject();
        shelf.SetActive(false);

        Content.Load<SceneObject>("t/lamp")!.Copy(shelf.Transform);
        // Only the prepare step may run while a parent is inactive; create and enable wait for the
        // switch below.
        Assert.Equal("Bulb prepare", Probe.Take());

        shelf.SetActive(true);
        Assert.Equal("Bulb create, Bulb enable", Probe.Take());
    }

    [Fact]
    public void WhatIsSetUpBeforeItWasEverActiveStaysAndItsDelayedCallsCome()
    {
        AddFile("t/note.object", """{ "components": { "Probe": {}, "Label": { "Text": "authored" } } }""");
        var shelf = new SceneObject();
        shelf.SetActive(false);
        Label label = Content.Load<Label>("t/note")!.Copy(shelf.Transform);
        label.Text = "set up";
        // A delay of zero still waits for the next step, and the call comes although the object
        // has not been active yet.
        label.GetComponent<Probe>()!.Invoke("Ping", 0f);
        Step();
        Assert.Equal("note prepare, note ping", Probe.Take());

        // Leaving the inactive shelf makes the label active for the first time. Creation happens
        // now and must not put "authored" back over the text set above.
        label.Transform.SetParent(null);

        Assert.Equal(("note create, note enable", "set up"), (Probe.Take(), label.Text));
    }

    [Fact]
    public void WhatPreparingAddsIsThereWhenTheCopyReturnsAndIsCreatedWithIt()
    {
        AddFile("t/slot.object", """{ "components": { "Probe": {} } }""");
        // Hangs a lamp below the slot while the slot is still being prepared, when the copy is
        // only half made.
        Probe.When("slot prepare", slot => Content.Load<SceneObject>("t/lamp")!.Copy(slot.Transform));

        Content.Load<SceneObject>("t/slot")!.Copy();

        // Each stage is finished for the whole branch before the next begins, so the added bulb is
        // prepared before the slot is created.
        Assert.Equal("slot prepare, Bulb prepare, slot create, Bulb create, slot enable, Bulb enable", Probe.Take());
    }

    [Fact]
    public void ATemplateInsideASceneKeepsAllThatIsNotChanged()
    {
        // "overrides" reaches a child by name, and "/One/Bulb" starts at the roots of the scene.
        // The second lamp can thus name a child of the first, which is the same object as that
        // lamp's own Partner.
        AddFile("t/room.scene", """
            { "objects": [
                { "template": "t/lamp", "name": "One", "position": [1, 2, 3], "layer": "Track",
                  "components": { "Gadget": { "m_Power": 9 } }, "overrides": { "Bulb": { "active": false } } },
                { "template": "t/lamp", "components": { "Gadget": { "Partner": "/One/Bulb" } } } ] }
            """);

        Gadget[] lamps = [.. LoadScene("room").Roots.Select(root => root.GetComponent<Gadget>()!)];

        Assert.Equal((9, 3, 10), (lamps[0].Power, lamps[1].Power, lamps[0].SceneObject.Layer));
        Assert.Equal(new Vector3(1, 2, 3), lamps[0].Transform.Position);
        Assert.Same(lamps[0].Partner, lamps[1].Partner);
        Assert.False(lamps[0].Partner!.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// Each fault is put into an otherwise good file, and the message must say which object and
    /// field it belongs to. 7.0 is refused for a whole number, and a "$type" must name a subclass
    /// of the field's type, which Gadget is not for Part.
    /// </summary>
    [Theory]
    [InlineData(""" "components": { "Gadgett": {} } """, "/bad: there is no component 'Gadgett'")]
    [InlineData(""" "components": { "Gadget": { "Powr": 1 } } """, "/bad: Gadget.Powr: Gadget has no such field")]
    [InlineData(""" "components": { "Gadget": { "m_Power": 7.0 } } """, "/bad: Gadget.m_Power: ")]
    [InlineData(""" "components": { "Gadget": { "Partner": "./Gone" } } """, "Gadget.Partner: there is no object './Gone'")]
    [InlineData(""" "components": { "Gadget": { "Settings": "../layers" } } """, "Gadget.Settings: there is no object")]
    [InlineData(""" "components": { "Gadget": { "Settings": "t/lamp" } } """, "there is no GadgetSettings 't/lamp'")]
    [InlineData(""" "components": { "Gadget": { "Parts": [{ "$type": "Gadget" }] } } """, "there is no Part called 'Gadget'")]
    [InlineData(""" "components": { "Gadget": { "Message": "Nobody" } } """, "no component hears the message 'Nobody'")]
    [InlineData(""" "components": { "Gadget": { "Pressed": { "target": ".", "method": "Destroy" } } } """, "callable method 'Destroy'")]
    [InlineData(""" "layer": "Sky" """, "layer: there is no layer 'Sky'")]
    [InlineData(""" "children": [{ "template": "t/bad" }] """, "contains itself")]
    [InlineData(""" "position": [1, 2] """, "position: 3 numbers are needed")]
    public void WhatDoesNotResolveIsToldWithFileObjectAndField(string fault, string message)
    {
        // The tag stands after the fault, so finding it on the object proves that reading went on.
        AddFile("t/bad.object", $$"""{ {{fault}}, "tag": "ReadOn" }""");

        Assert.Equal("ReadOn", Content.Load<SceneObject>("t/bad")!.Tag);
        // Single also fails if one fault leads to a second message.
        Assert.Contains(message, Assert.Single(Logged).Message);
        ExpectError("[Content] t/bad.object: ");
    }

    [Fact]
    public void ChangedFilesShowAtTheNextSceneLoadAndAssetsKeepTheirIdentity()
    {
        AddFile("t/room.scene", "{}");
        GadgetSettings settings = Content.Load<GadgetSettings>("t/settings")!;
        // The settings were loaded before this change, and their Template must lead to the new
        // lamp once a scene has been loaded.
        Files.Write("t/lamp.object", Lamp.Replace("\"m_Power\": 3", "\"m_Power\": 4"));
        LoadScene("room");
        Assert.Equal(4, settings.Template!.GetComponent<Gadget>()!.Power);

        Files.Write("t/settings.asset", """{ "$type": "GadgetSettings", "Size": 2 }""");
        // Still the old value: a written file alone changes nothing until the next scene load.
        Assert.Equal(1f, settings.Size);
        LoadScene("room");
        // The object held since the start is filled again in place. "Next" is missing from the new
        // text, so it falls back to null.
        Assert.Equal((2f, null), (settings.Size, settings.Next));
    }

    [Fact]
    public async Task AFileThatChangesAfterItWasReadAheadIsReadAgainAndABrokenOneIsToldWhenItIsNeeded()
    {
        AddFile("t/old.object", """{ "tag": "Old" }""");
        AddFile("t/broken.object", "{");
        await Content.ReadAhead();
        // The broken file has been read ahead by now, yet its fault stays quiet until somebody
        // loads it.
        Assert.Empty(Logged);
        Files.Write("t/old.object", """{ "tag": "New" }""");

        Assert.Equal("New", Content.Load<SceneObject>("t/old")!.Tag);
        Assert.Null(Content.Load<SceneObject>("t/broken"));
        ExpectError("t/broken.object");
    }

    [Fact]
    public void AFileThatComesLateReachesThoseWhoNamedIt()
    {
        AddFile("t/sign.object", """{ "components": { "Gadget": { "Settings": "t/late" } } }""");
        // A missing asset leaves the field null and logs an error, but the object itself still
        // loads.
        Assert.Null(Content.Load<Gadget>("t/sign")!.Settings);
        ExpectError("t/late");

        AddFile("t/late.asset", """{ "$type": "GadgetSettings" }""");

        // The sign had been loaded with a null field; the same path must now yield one whose field
        // is filled.
        Assert.NotNull(Content.Load<Gadget>("t/sign")!.Settings);
    }

    [Fact]
    public void AMissingTemplateIsOneLineInPlayAndHasAStandInWhereverItWasWanted()
    {
        AddFile("t/room.scene", """{ "objects": [{ "name": "a", "template": "t/gone" }, { "name": "b", "template": "t/gone" }] }""");

        Assert.All(LoadScene("room").Roots, root => Assert.NotNull(root.GetComponent<Renderer>()));
        // Two objects want the same template, yet the message comes once. Each still gets a
        // Renderer to show in its place.
        Assert.Equal(1, ExpectError("there is no template 't/gone'"));
    }

    [Fact]
    public void TheCheckOfAllFilesNamesEveryPlaceThatWantsAMissingOne()
    {
        var files = new MemoryContentSource();
        files.Write("a.object", """{ "components": { "Renderer": { "Mesh": "gone" } } }""");
        files.Write("b.shape", """{ "Parts": { "$type": "Include", "Shape": "gone" } }""");
        // The world takes its files from here, so the source is exchanged before the restart that
        // makes it count.
        World.Doors.Content = files;
        Restart();

        ContentCheck.LoadEverything();

        ExpectError("a.object: /a: Renderer.Mesh: there is no Mesh 'gone'");
        // "Parts" is written as a single object instead of a list, and the message still counts it
        // as item 0.
        ExpectError("b.shape: Parts[0].Shape: there is no Shape 'gone'");
    }

    [Fact]
    public void ATemplateThatStartsFromAnotherIsNamedAfterItsOwnFile()
    {
        AddFile("t/torch.object", """{ "template": "t/lamp" }""");

        Assert.Equal("torch", Content.Load<SceneObject>("t/torch")!.Name);
    }

    [Fact]
    public void AnAssetThatIsThereAlreadyStillComesInALaterStep()
    {
        GadgetSettings? settings = Content.Load<GadgetSettings>("t/settings");
        AssetLoad<GadgetSettings> load = Content.LoadAsync<GadgetSettings>("t/settings");
        // Although the asset is loaded, the request is not done at once, so callers meet the same
        // order of events whether or not it was there before.
        Assert.False(load.IsDone);

        Step();

        Assert.Same(settings, load.Result);
    }

    [Fact]
    public void OnlyWhatIsOutOfUseForLongAndReferredToByNobodyIsReadAnew()
    {
        World.Doors.CollectsBehindCovers = true;
        AddFile("t/kept.asset", """{ "$type": "GadgetSettings" }""");
        AddFile("t/asked.asset", """{ "$type": "GadgetSettings" }""");
        GadgetSettings kept = Content.Load<GadgetSettings>("t/kept")!;
        // Size 5 exists only in memory. An asset that is dropped and read anew shows the value of
        // its file again, which tells the two cases apart.
        Change("t/asked");
        Change("t/settings");
        for (int round = 0; round < 20; round++)
        {
            // Asking in every round keeps this asset in use, so its changed size survives. The
            // settings are not asked for during the loop.
            Assert.Equal(5f, SizeOf("t/asked"));
            Resources.GiveBackMemory();
        }

        // Kept was not asked for either, but the local variable still refers to it, so the same
        // object comes back.
        Assert.Same(kept, Content.Load<GadgetSettings>("t/kept"));
        Assert.Equal((5f, 1f), (SizeOf("t/asked"), SizeOf("t/settings")));

        // In methods of their own, so that nothing here still refers to what they load.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Change(string path) => Content.Load<GadgetSettings>(path)!.Size = 5f;

        [MethodImpl(MethodImplOptions.NoInlining)]
        static float SizeOf(string path) => Content.Load<GadgetSettings>(path)!.Size;
    }

    private sealed class Gadget : Component
    {
        public Probe? Partner;
        public GadgetSettings? Settings;
        public Curve Shape = new();
        public List<Part> Parts = [];
        public ConfigurableEvent Pressed = new();
        [MessageName] public string Message = "";
        /// <summary>
        /// Private, so it needs the mark to be filled from a file, where it goes by its exact name
        /// "m_Power".
        /// </summary>
        [Authored] private int m_Power;

        public int Power => m_Power;

        public int RunTimeCount { get; set; }
    }

    private sealed class GadgetSettings : Asset
    {
        public float Size;
        public GadgetSettings? Next;
        public SceneObject? Template;
    }

    /// <summary>
    /// Abstract, so an entry in "Parts" has to name its class with "$type".
    /// </summary>
    private abstract class Part;

    private sealed class FancyPart : Part
    {
        public Gadget? Owner;
    }
}
