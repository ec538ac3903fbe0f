namespace Engine;

/// <summary>Sounds that grow louder and quieter together. Snapshots know a group by the name of its file.</summary>
public sealed class AudioMixerGroup : Asset
{
    public AudioMixer? Mixer;
    public AudioMixerGroup? Parent;

    /// <summary>The mixer's parameter that sets this group's level, if any.</summary>
    public string Parameter = "";

    public float Gain
    {
        get
        {
            float gain = Parent == null ? 1 : Parent.Gain;
            return Mixer == null
                ? gain
                : gain * AudioMixer.GainOf(Mixer.Parameters.GetValueOrDefault(Parameter) + Mixer.SnapshotLevel(Name));
        }
    }
}
