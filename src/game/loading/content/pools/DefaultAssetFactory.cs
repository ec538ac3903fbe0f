namespace Zimbler.Loading;

/// <summary>Makes numbered copies of one template.</summary>
public sealed class DefaultAssetFactory(SceneObject template, Action<AssetToken>? onCreated = null) : IAssetFactory
{
    public AssetToken Create(AssetPool pool, int instance)
    {
        SceneObject copy = template.Copy(pool.ParentTransform);
        copy.Name = $"{template.Name} {instance:D4}";
        var token = new AssetToken(pool, copy);
        onCreated?.Invoke(token);
        return token;
    }
}
