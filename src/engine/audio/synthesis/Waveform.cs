namespace Engine;

public enum Waveform
{
    Sine,
    Triangle,
    Square,
    Saw,
    Noise,

    /// <summary>A plucked string: bright at first, then rounder.</summary>
    Pluck,
}
