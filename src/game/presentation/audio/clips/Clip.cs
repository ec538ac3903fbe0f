namespace Zimbler.Presentation;

/// <summary>A sound and how to play it this time.</summary>
public readonly record struct Clip(AudioClip? audioClip, float volume, float pitch, AudioMixerGroup? mixer)
{
    private const float HighestPitch = 3;

    public static Clip Empty => new(null, 1, 1, null);

    /// <summary>The pitch at which a player with a pitch of its own plays this; 1 changes nothing.</summary>
    public float PitchWith(float playerPitch) => Maths.Clamp(playerPitch - 1 + pitch, -HighestPitch, HighestPitch);
}
