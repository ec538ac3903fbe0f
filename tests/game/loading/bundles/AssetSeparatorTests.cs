/*
 * Checks that DatabasePlayerView puts separated meshes and clips back into a template, using the
 * database asset and the bundle "garden". The constructor writes the bare lamp and its database
 * into the resources and creates the view; LoadAssets then packs m_Separated, serves it and waits
 * until the view is Loaded. A test that wants an incomplete bundle changes m_Separated before that
 * call. Later tests cover unloading, resources the database does not list, and the form of a
 * custom root.
 */
using static Zimbler.Loading.DatabasePlayerView;

namespace Tests;

/// <summary>A lamp that ships without its mesh and its clips, which come in a packed bundle.</summary>
public sealed class AssetSeparatorTests : BundleTest
{
    private readonly Dictionary<string, string> m_Separated = new()
    {
        ["heavy/bulb.shape"] = """{ "Parts": [{ "$type": "Ball", "Radius": 0.5 }] }""",
        ["heavy/sway.clip"] = """{ "Tracks": { "Bulb:position": "0: 0 0 0 | 1: 0 4 0" } }""",
        ["heavy/blink.clip"] = """{ "Tracks": { "Bulb:scale": "0: 1 1 1 | 1: 2 2 2" } }""",
    };

    private readonly DatabasePlayerView m_View;
    private readonly List<float> m_Progress = [];

    public AssetSeparatorTests()
    {
        AddFile("Resources/garden/lamp.object", """{ "name": "Lamp", "components": { "ClipPlayer": {} }, "children": [{ "name": "Bulb", "components": { "Renderer": {} } }] }""");
        AddFile("Resources/garden/stone.object", "{}");
        // Clips are referred to by their index in m_AnimEntries: 0 is blink and 1 is sway, so the
        // lamp's root clip is sway. "gone" is listed without a file behind it, and the path "Moth"
        // names a child the lamp does not have, which must not stop the lamp from being combined.
        AddFile("Resources/garden/AssetSeparatorDatabase.asset", """
            {
              "$type": "AssetSeparatorDatabase",
              "m_ResourceFiles": [{ "m_ResourcePath": "lamp", "m_Flags": "IsSceneObject" }, { "m_ResourcePath": "gone", "m_Flags": "IsSceneObject" }, { "m_ResourcePath": "bulb" }],
              "m_BundledAssetList": ["bulb", "sway", "blink"],
              "m_MeshDatabase": {
                "m_MeshEntries": { "m_ReplacementMeshPath": "bulb" },
                "m_MeshSceneObjectsList": { "m_ResourcePath": "lamp", "m_MeshFilterComponents": { "m_ComponentPath": "Bulb" }, "m_SkinnedMeshComponents": { "m_ComponentPath": "Moth" } }
              },
              "m_AnimDatabase": {
                "m_AnimEntries": [{ "m_ReplacementClipPath": "blink" }, { "m_ReplacementClipPath": "sway" }],
                "m_AnimSceneObjectList": { "m_ResourcePath": "lamp", "m_Components": { "m_RootAnimClipIndex": 1, "m_AnimClipIndices": [0, 1] } }
              }
            }
            """);
        m_View = CreateAndInitialise("garden", debugLogging: true)!;
    }

    [Fact]
    public void ACopyOfTheTemplateGetsItsMeshAndClipsBack()
    {
        LoadAssets();
        Assert.Equal([0f, 1 / 3f, 2 / 3f, 1f], m_Progress.Distinct());
        IResourceAdapterRequest request = m_View.LoadAsync("lamp", typeof(SceneObject));
        Assert.False(request.IsDone);
        // The synchronous load overtakes the pending request for the same template. The request
        // must then hand out this object and not combine a second one.
        var combined = (SceneObject)m_View.Load("lamp", typeof(SceneObject))!;
        RunUntil(() => request.IsDone);

        Assert.Same(combined, request.Asset);
        // The combined template is active itself but not in the hierarchy, so it does not run in
        // the scene, while a copy of it does.
        Assert.Equal(("Lamp", true, false), (combined.Name, combined.ActiveSelf, combined.ActiveInHierarchy));
        Assert.Null(Resources.Load<SceneObject>("garden/lamp")!.GetComponentInChildren<Renderer>(includeInactive: true)!.Mesh);

        Renderer bulb = combined.Copy().GetComponentInChildren<Renderer>()!;
        Assert.Same(Assert.IsAssignableFrom<Mesh>(m_View.Load("bulb", typeof(Mesh))), bulb.Mesh);
        Run(1.1f);
        // sway moves the bulb from height 0 to 4 within one second, and 1.1 seconds reach past its
        // last key. Had index 0 been taken as the root clip, blink would only have scaled the
        // bulb.
        Assert.Equal(4f, bulb.Transform.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void AMissingClipIsReportedAndTheRestIsPutBack()
    {
        // The index built in LoadAssets still names blink, so the bundle promises an asset that it
        // does not contain. Loading must finish all the same.
        m_Separated.Remove("heavy/blink.clip");
        LoadAssets();
        ExpectError("Did not expect null asset. AssetBundle: garden Asset: blink");

        var lamp = (SceneObject)m_View.Load("lamp", typeof(SceneObject))!;
        ExpectError("'blink' to be among the loaded assets for the template 'lamp'");
        Assert.Equal(["sway"], lamp.GetComponent<ClipPlayer>()!.Clips.Select(clip => clip.Name));
    }

    [Fact]
    public void AnUnloadIsSpreadOverFramesAndMakesRoomForTheNextLoad()
    {
        LoadAssets();
        EngineObject? lamp = m_View.Load("lamp", typeof(SceneObject));
        m_View.StartRoutine(m_View.LoadAssetsFromBundle("garden", 1, Unlimited, null));
        ExpectError("Expected previous assets to be cleared");

        m_View.StartRoutine(m_View.UnloadBundleAssets(3));
        // The combined lamp is destroyed at once and compares equal to null, but the state stays
        // Unloading until the next step. A new load is accepted only after Unloaded.
        Assert.Equal((true, eBundleAssetState.Unloading), (lamp == null, m_View.BundleAssetState));
        Step();
        Assert.Equal(eBundleAssetState.Unloaded, m_View.BundleAssetState);

        m_View.StartRoutine(m_View.LoadAssetsFromBundle("garden", 1, Unlimited, null));
        RunUntil(() => m_View.BundleAssetState == eBundleAssetState.Loading);
        // An unload during a load is refused with an error, and the load goes on to Loaded
        // undisturbed.
        m_View.StartRoutine(m_View.UnloadBundleAssets(Unlimited));
        ExpectError("can't be done before loading task has finished");
        RunUntil(() => m_View.BundleAssetState == eBundleAssetState.Loaded);
    }

    [Fact]
    public void WhatTheDatabaseDoesNotListIsLoadedPlainlyAndWhatItListsHasToBeThere()
    {
        Assert.Same(Resources.Load<SceneObject>("garden/stone"), m_View.Load("stone", typeof(SceneObject)));
        Assert.Throws<InvalidOperationException>(() => m_View.Load("gone", typeof(SceneObject)));
        Assert.Null(CreateAndInitialise("desert", debugLogging: false));
        ExpectError("No database at path: desert/AssetSeparatorDatabase");
    }

    [Theory]
    [InlineData("", "")]
    [InlineData(" garden ", "garden/")]
    [InlineData("garden/", "garden/")]
    [InlineData("/garden", null)]
    [InlineData("garden\\pond", null)]
    public void ARootInTheResourcesEndsInOneSlash(string root, string? expected)
    {
        if (expected == null)
        {
            Assert.Throws<ArgumentException>(() => new ResourceAdapterCustomRoot(root));
        }
        else
        {
            Assert.Equal(expected, new ResourceAdapterCustomRoot(root).CustomRoot);
        }
    }

    private void LoadAssets()
    {
        // The index maps each resource name to its path in the bundle, for example bulb to
        // heavy/bulb, and travels in the same bundle. It has to be added before ServeFiles packs
        // the dictionary.
        var index = new BundleIndex();
        Array.ForEach(["bulb", "sway", "blink"], name => index.ResourceBundlePathMap[name] = new() { m_ResourcePath = name, m_BundlePath = $"heavy/{name}" });
        m_Separated[BundleIndex.kBundleIndexName] = index.ToJson();
        ServeFiles("garden", m_Separated);
        Connect();
        m_View.StartRoutine(m_View.LoadAssetsFromBundle("garden", 1, 2, m_Progress.Add));
        RunUntil(() => m_View.BundleAssetState == eBundleAssetState.Loaded);
    }
}
