namespace Engine;

/// <summary>A piece in stereo whose end leads back into its beginning.</summary>
[ContentFile(".music")]
public sealed class MusicClip : Composition
{
    /// <summary>
    /// Bars. Each play begins with the next section, so that whoever often drops in for a moment comes to know the whole piece.
    /// Without sections it always begins at the top.
    /// </summary>
    public int Section;

    private int m_Plays;

    public MusicClip() => Loop = true;

    public override int Channels => 2;

    internal override double NextEntrance()
    {
        double seconds = Section * BeatsPerBar * 60 / Tempo;
        return seconds > 0 ? m_Plays++ % Math.Round(Length / seconds) * seconds : 0;
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        m_Plays = 0;
        ContentException.Unless(Section >= 0, "Section: must not be below 0");
    }
}
