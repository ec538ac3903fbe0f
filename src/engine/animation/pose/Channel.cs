namespace Engine;

internal enum ChannelKind
{
    Numbers,
    Rotation,
    Flag,
}

/// <summary>One value in the scene that clips can move, held as four numbers whatever its type.</summary>
internal sealed class Channel(EngineObject target, ChannelKind kind, Func<Vector4> read, Action<Vector4> write)
{
    private Vector4? m_Written;

    /// <summary>What the value was before any clip touched it.</summary>
    public Vector4 Rest { get; } = read();

    /// <summary>The mix so far in this frame.</summary>
    public Vector4 Value { get; set; }

    /// <summary>How much has gone into the mix; at 0 the value is left alone.</summary>
    public float Weight { get; set; }

    /// <summary>Whether the scene still shows what a clip wrote.</summary>
    public bool IsHeld { get; set; }

    /// <summary>Rotations are keyed as Euler angles, so that a key can ask for whole turns, but mixed as quaternions.</summary>
    public Vector4 FromKey(Vector4 key) => kind == ChannelKind.Rotation ? Rotations.Euler(key.AsVector3()).AsVector4() : key;

    public Vector4 Mix(Vector4 from, Vector4 to, float t) => t >= 1f ? to : kind switch
    {
        ChannelKind.Rotation => Rotations.Lerp(from.AsQuaternion(), to.AsQuaternion(), t).AsVector4(),
        ChannelKind.Flag => t < 0.5f ? from : to,
        _ => Vector4.Lerp(from, to, t),
    };

    public void Write(Vector4 value)
    {
        // A flag is written only when its track changes, so that an object may switch itself off under a held clip.
        if (target != null && (kind != ChannelKind.Flag || m_Written != value))
        {
            m_Written = value;
            write(value);
        }
    }

    /// <summary>The next clip writes the value whatever the last one left.</summary>
    public void Forget() => m_Written = null;
}
