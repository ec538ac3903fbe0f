namespace Zimbler.Hub;

/// <summary>A press plays the rest of the clip beside it faster, for whoever has seen it before.</summary>
public sealed class HurriesOnPress : Component
{
    private const float Hurry = 4f;

    private ClipPlayer m_Player = null!;

    protected override void OnCreate() => m_Player = GetComponent<ClipPlayer>()!;

    protected override void OnFrame()
    {
        if (m_Player.MainState is { } clip)
        {
            clip.Speed = !m_Player.IsPlaying ? 1f : InputManager.TouchBegan ? Hurry : clip.Speed;
        }
    }
}
