namespace Zimbler.Loading;

/// <summary>Which meshes and clips were moved out of a folder's templates into a bundle, and where they belong.</summary>
public sealed class AssetSeparatorDatabase : Asset
{
    /// <summary>It lies in the resources, in the folder that is named like its bundle.</summary>
    public const string FileName = "AssetSeparatorDatabase.asset";

    public string m_DatabaseBundleName = "";

    /// <summary>Of the <see cref="BundleIndex"/>, inside the bundle.</summary>
    public string m_BundleIndexPath = BundleIndex.kBundleIndexName;
    public List<ResourceFile> m_ResourceFiles = [];

    /// <summary>The resource paths of what lives in the bundle.</summary>
    public List<string> m_BundledAssetList = [];
    public MeshDatabase m_MeshDatabase = new();
    public AnimationDatabase m_AnimDatabase = new();
    public TextureDatabase m_TextureDatabase = new();
    public MiscFileDatabase m_MiscFileDatabase = new();
}
