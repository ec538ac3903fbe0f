namespace Zimbler.Presentation;

/// <summary>A sound and how to play it this time.</summary>
public readonly record struct Clip(AudioClip? audioClip, float volume, float pitch, AudioMixerGroup? mixer);
