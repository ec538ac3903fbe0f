namespace Engine;

/// <summary>A named state of a mixer: how many decibels each group is shifted. Groups that it leaves out stand at 0.</summary>
public sealed class AudioMixerSnapshot
{
    public string Name = "";
    public Dictionary<string, float> Levels = [];

    internal AudioMixer? Mixer { get; set; }

    /// <summary>Moves the mixer here from wherever it stands, in real seconds; 0 is at once.</summary>
    public void TransitionTo(float seconds) => Mixer?.TransitionTo(this, seconds);
}
