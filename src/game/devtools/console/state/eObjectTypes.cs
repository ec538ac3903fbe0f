namespace Zimbler.DevTools;

/// <summary>The kinds that the Objects window lists.</summary>
public enum eObjectTypes
{
    AnimationClip,
    AssetBundle,
    AudioClip,
    AudioSource,
    Camera,
    Font,
    Material,
    Mesh,
    MeshCollider,
    RenderTexture,
    Shader,
    SkinnedMeshRenderer,
    Sprite,
    Texture,
}
