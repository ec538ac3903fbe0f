namespace Zimbler.Level;

/// <summary>The kinds of jump. The track holds one <see cref="PrecalculateArc"/> for each, in this order.</summary>
public enum eArcType
{
    Normal,
    StartLine,
    Finish,
    Trampoline,
    Boss,
    TrampolineX2,
    Chase,
    ShallowArc,
    TrampolineX2_15,
    Dash,
}
