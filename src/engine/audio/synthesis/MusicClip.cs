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

    private double SectionSeconds => Section * BeatsPerBar * 60 / Tempo;

    internal override double NextEntrance() => Section > 0 ? m_Plays++ % Math.Round(Length / SectionSeconds) * SectionSeconds : 0;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        double sections = Section != 0 ? Length / SectionSeconds : 1;
        ContentException.Unless(sections > 0.5 && Math.Abs(sections - Math.Round(sections)) < 1e-3, $"Section: {Section} bars do not divide the piece");
    }
}
