namespace Engine;

/// <summary>The ears: sources with a distance grow quieter away from it. Of several, the one enabled last listens.</summary>
public sealed class AudioListener : Component
{
    private static readonly List<AudioListener> s_Enabled = [];

    static AudioListener() => World.OnReset(() =>
    {
        s_Enabled.Clear();
        Volume = 1;
    });

    public static AudioListener? Current => s_Enabled.Count > 0 ? s_Enabled[^1] : null;

    /// <summary>The volume of the whole program, 0 to 1.</summary>
    public static float Volume { get; set => field = Maths.Clamp01(value); } = 1;

    protected override void OnEnable() => s_Enabled.Add(this);

    protected override void OnDisable() => s_Enabled.Remove(this);
}
