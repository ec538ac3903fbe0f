namespace Zimbler.Economy;

/// <summary>Dresses a model of the hero in a costume, which it loads from the bundle of that name.</summary>
public class CharacterHandler : Component
{
    private const int DownloadQueue = 1;

    /// <summary>Holds the clothing and the bones, and so all that is seen.</summary>
    public Transform m_MeshTransform = null!;
    public Transform m_RootBoneTransform = null!;
    public Transform? m_HatRoot;
    public Transform? m_HeadRoot;
    public Transform? m_BackRoot;
    public Transform? m_BaseRoot;
    public Transform? m_NoseRoot;
    public Vector3 m_ShadowPos;

    private readonly List<Renderer> m_Renderers = [];

    [Authored] private Animator? m_CharacterAnimator;

    private Transform?[] m_BoneList = [];
    private Transform[] m_Pieces = [];
    private SceneObject? m_ClothingObject;

    /// <summary>The template that has just been loaded.</summary>
    private SceneObject? m_AssetBundle;
    private AssetBundleLoadAssetOperation? m_Load;
    private CharacterCallback? m_Callback;

    /// <summary>The costume that is being loaded.</summary>
    private string m_OutfitName = "";
    private string m_LoadedOutfitName = "";

    public delegate void CharacterCallback(CharacterHandler? handler, bool success);

    public string CharacterName { get; set; } = "";

    public AnimationManager? CharacterAnimationManager { get; set; }

    public Animator? CharacterAnimator { get => m_CharacterAnimator; set => m_CharacterAnimator = value; }

    /// <summary>The costume that the model has on.</summary>
    public string LoadedOutfitName => m_LoadedOutfitName;

    /// <summary>False until the last costume that was asked for is on.</summary>
    public bool Loaded { get; private set; }

    /// <summary>Of several requests the last wins: only its clothing is put on, and only its callback runs.</summary>
    public void ChangeItem(string? name, CharacterCallback? callback)
    {
        m_Callback = callback ?? m_Callback;
        if (string.IsNullOrEmpty(name))
        {
            m_Callback?.Invoke(null, false);
        }
        else if (m_ClothingObject == null || name != m_OutfitName)
        {
            (m_OutfitName, Loaded) = (name, false);
            m_Load = AssetBundleManager.Instance.LoadAssetAsync(name, "outfit", typeof(SceneObject), DownloadQueue);

            // Not a routine of its own, which would end if the model were switched off meanwhile.
            TimeUtils.Run(LoadRoutine(name, m_Load));
        }
    }

    /// <summary>Puts on the clothing that has just been loaded.</summary>
    public void CreateCharacter(bool show)
    {
        if (m_AssetBundle == null)
        {
            return;
        }

        Undress();
        m_ClothingObject = m_AssetBundle.Copy();
        Generic.ObjectAttach(m_ClothingObject, m_MeshTransform);
        Generic.ForceLayer(m_ClothingObject, m_MeshTransform.SceneObject.Layer);
        m_ClothingObject.GetComponentsInChildren(m_Renderers, includeInactive: true);
        m_Pieces = OutfitItem.Bind(m_ClothingObject, m_BoneList);
        AddShellOutline();

        m_AssetBundle = null;
        m_LoadedOutfitName = m_OutfitName;
        m_OutfitName = "";
        Loaded = true;
        Show(show);
        AssetBundleManager.Instance.InvokeFrameQz(nameof(AssetBundleManager.UnloadAssetBundle), 1, BundleOf(m_LoadedOutfitName));
    }

    public void Show(bool show) => m_MeshTransform.SceneObject.SetActive(show);

    /// <summary>Lets go of the meshes of clothing that is not the current outfit's. The window frees those that nobody else shows.</summary>
    public void Unload()
    {
        if (CharacterManager.Instance != null && m_LoadedOutfitName != CharacterManager.Instance.CurrentCharacter.CurrentCostume)
        {
            m_Renderers.ForEach(piece => (piece.Mesh, piece.Enabled) = (null, false));
        }
    }

    public void CharacterTint(Colour colour) => m_Renderers.ForEach(piece => piece.Material.Values.SetColour("_Colour", colour));

    public void CharacterAdditiveColour(Colour colour) => m_Renderers.ForEach(piece => piece.Values.SetColour("_QzAddativeColor", colour));

    public Transform? GetBone(string path) => Transform.Find(path);

    public void Callback(bool success)
    {
        // Taken first: it may ask for the next costume.
        CharacterCallback? callback = m_Callback;
        m_Callback = null;
        callback?.Invoke(this, success);
    }

    /// <summary>One outline serves all the pieces, and goes on to the next clothing.</summary>
    public void AddShellOutline()
    {
        if (m_MeshTransform.GetComponent<ShellOutline>() is { } outline)
        {
            outline.Refresh();
        }
        else if (m_Renderers.Count > 0)
        {
            m_MeshTransform.SceneObject.AddComponent<ShellOutline>();
        }
    }

    // A figure may be dressed before it is first switched on.
    protected override void OnPrepare() => m_BoneList = GetComponent<OutfitItem>()?.FindBones(m_RootBoneTransform) ?? [];

    protected override void OnStart() => AddShellOutline();

    protected override void OnDestroy() => Unload();

    private static string BundleOf(string costume) => costume.ToLowerInvariant();

    private static void Release(string costume)
    {
        if (AssetBundleManager.Instance != null)
        {
            AssetBundleManager.Instance.UnloadAssetBundle(BundleOf(costume));
        }
    }

    private IEnumerator<Wait> LoadRoutine(string costume, AssetBundleLoadAssetOperation? load)
    {
        while (load is { IsDone: false, WasDropped: false })
        {
            yield return Wait.NextFrame;
        }

        if (this == null || load != m_Load)
        {
            Release(costume);
            yield break;
        }

        m_AssetBundle = load?.GetAsset<SceneObject>();
        if (m_AssetBundle != null)
        {
            CreateCharacter(show: true);
        }
        else if (load != null)
        {
            Logger.Error($"OnItemLoadComplete = {AssetBundleManager.Instance.GetDownloadError(costume)}");
            Release(costume);
        }

        m_OutfitName = "";
        Callback(Loaded);
    }

    private void Undress()
    {
        if (m_ClothingObject == null)
        {
            return;
        }

        Unload();
        OutfitItem.TakeOff(m_ClothingObject, m_Pieces);
    }
}
