namespace Desktop;

/// <summary>The textures on the graphics card, and which of them lie in the slots that shaders read.</summary>
internal sealed class GpuTextures : IDisposable
{
    private const int Slots = 16;

    // Uploading binds the new texture, so it gets a slot that no shader reads.
    private const int UploadSlot = Slots - 1;

    private readonly GpuCache<Texture, GpuTexture> m_Cache = new(texture => new GpuTexture(texture));
    private readonly Texture?[] m_Bound = new Texture?[Slots];
    private int m_KnownSlots;

    public int Count => m_Cache.Count;

    public GpuTexture this[Texture texture] => m_Cache[texture];

    /// <summary>No texture reads as white.</summary>
    public void Bind(int slot, Texture? texture)
    {
        if ((m_KnownSlots >> slot & 1) != 0 && ReferenceEquals(m_Bound[slot], texture))
        {
            return;
        }

        Rlgl.ActiveTextureSlot(UploadSlot);
        uint id = texture != null ? m_Cache[texture].Pixels.Id : Rlgl.GetTextureIdDefault();
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(id);
        m_Bound[slot] = texture;
        m_KnownSlots |= 1 << slot;
    }

    /// <summary>Leaves the slots to raylib's own drawing.</summary>
    public void Release()
    {
        m_KnownSlots = 0;
        Rlgl.ActiveTextureSlot(0);
    }

    public void Forget(Texture texture) => m_Cache.Forget(texture);

    public void Sweep() => m_Cache.Sweep();

    public void Dispose() => m_Cache.Dispose();
}
