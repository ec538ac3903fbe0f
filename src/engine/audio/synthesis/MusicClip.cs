namespace Engine;

/// <summary>A piece in stereo whose end leads back into its beginning.</summary>
[ContentFile(".music")]
public sealed class MusicClip : Composition
{
    public MusicClip() => Loop = true;

    public override int Channels => 2;
}
