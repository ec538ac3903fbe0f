namespace Zimbler.Presentation;

/// <summary>Starts the clip beside it at a random place and speed, so that copies of one thing do not move in step.</summary>
public sealed class RandomAnimationSettings : Component
{
    /// <summary>Left empty, it is the player's default clip.</summary>
    [Authored] private string m_StartClipName = "";
    [Authored] private FloatRange m_NormalizedStartTime;
    [Authored] private FloatRange m_Speed = new(1, 1);

    [Callable]
    public void ResetObject()
    {
        ClipPlayer? player = GetComponent<ClipPlayer>();
        if (player == null || (m_StartClipName == "" ? player.MainState : player[m_StartClipName]) is not { } state)
        {
            return;
        }

        player.Stop(state.Name);
        state.Time = state.Length * Chance.Range(m_NormalizedStartTime);
        state.Speed = Chance.Range(m_Speed);
        if (player.PlayOnEnable)
        {
            player.Play(state.Name);
        }
    }

    protected override void OnEnable() => ResetObject();
}
