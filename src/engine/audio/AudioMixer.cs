namespace Engine;

/// <summary>
/// Holds the levels, in decibels, that its <see cref="AudioMixerGroup"/>s follow: named parameters that code sets,
/// and snapshots that shift several groups together.
/// </summary>
public sealed class AudioMixer : Asset
{
    public const float Silence = -80;

    /// <summary>The parameters that exist, with their levels.</summary>
    public Dictionary<string, float> Parameters = [];

    /// <summary>The first one holds until another is asked for.</summary>
    public AudioMixerSnapshot[] Snapshots = [];

    private readonly Dictionary<string, float> m_LevelsAtChange = [];
    private string[] m_ShiftedGroups = [];
    private AudioMixerSnapshot? m_Target;
    private double m_ChangeTime;
    private float m_ChangeSeconds;

    public static float GainOf(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);

    /// <summary>Answers false, and changes nothing, for a parameter that the mixer does not have.</summary>
    public bool SetParameter(string name, float decibels)
    {
        if (!Parameters.ContainsKey(name))
        {
            return false;
        }

        Parameters[name] = decibels;
        return true;
    }

    public AudioMixerSnapshot? FindSnapshot(string name) => Array.Find(Snapshots, snapshot => snapshot.Name == name);

    protected override void OnLoaded()
    {
        foreach (AudioMixerSnapshot snapshot in Snapshots)
        {
            snapshot.Mixer = this;
        }

        m_ShiftedGroups = [.. Snapshots.SelectMany(snapshot => snapshot.Levels.Keys).Distinct()];
        m_Target = Snapshots.FirstOrDefault();
    }

    internal float SnapshotLevel(string group)
    {
        float target = m_Target?.Levels.GetValueOrDefault(group) ?? 0;
        float progress = m_ChangeSeconds > 0 ? (float)(Audio.Now - m_ChangeTime) / m_ChangeSeconds : 1;
        return Maths.Lerp(m_LevelsAtChange.GetValueOrDefault(group), target, progress);
    }

    internal void TransitionTo(AudioMixerSnapshot target, float seconds)
    {
        // Callers ask again every frame; starting over each time would never arrive.
        if (target == m_Target && seconds > 0)
        {
            return;
        }

        foreach (string group in m_ShiftedGroups)
        {
            m_LevelsAtChange[group] = SnapshotLevel(group);
        }

        m_Target = target;
        m_ChangeTime = Audio.Now;
        m_ChangeSeconds = seconds;
    }
}
