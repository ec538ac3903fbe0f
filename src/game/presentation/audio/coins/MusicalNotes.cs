namespace Zimbler.Presentation;

/// <summary>The notes of melodies and of things that play one when they are touched.</summary>
public static class MusicalNotes
{
    /// <summary>Semitones. <see cref="C3"/> is a clip at its own pitch, whatever note that is.</summary>
    public enum Pitch
    {
        C1, C1_Sharp, D1, D1_Sharp, E1, F1, G1_Flat, G1, G1_Sharp, A1, A1_Sharp, B1,
        C2, C2_Sharp, D2, D2_Sharp, E2, F2, G2_Flat, G2, G2_Sharp, A2, A2_Sharp, B2,
        C3, C3_Sharp, D3, D3_Sharp, E3, F3, G3_Flat, G3, G3_Sharp, A3, A3_Sharp, B3,
        C4, C4_Sharp, D4, D4_Sharp, E4, F4, G4_Flat, G4, G4_Sharp, A4, A4_Sharp, B4,
        C5, C5_Sharp, D5, D5_Sharp, E5, F5, G5_Flat, G5, G5_Sharp, A5, A5_Sharp, B5,
        C6, C6_Sharp, D6, D6_Sharp, E6, F6, G6_Flat, G6, G6_Sharp, A6, A6_Sharp, B6,
    }
}
