namespace Engine;

/// <summary>A note in its place. Keys count semitones, with middle C at 60; the lateness is in seconds.</summary>
internal readonly record struct WrittenNote(double Beat, double Beats, float Lateness, int Key, int EndKey, float Strength, string Vowels);
