namespace Engine;

/// <summary>An effect, a jingle or a few syllables, in mono. Unless it names a tempo, its steps are seconds.</summary>
[ContentFile(".sound")]
public sealed class SoundClip : Composition;
