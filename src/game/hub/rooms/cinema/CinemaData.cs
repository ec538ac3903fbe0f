namespace Zimbler.Hub;

/// <summary>The posters that the player has won in the cinema today.</summary>
[Version(0, 0, 2)]
public sealed class CinemaData : ProgressRecord
{
    [Saved, Version(0, 0, 1)] private int m_PostersCollected;
    [Saved, Version(0, 0, 1)] private List<int> m_PostersShown = [];
    [Saved, Version(0, 0, 2)] private bool m_PrizeReceived;

    public int PostersCollected
    {
        get => m_PostersCollected;
        set => Set(ref m_PostersCollected, value);
    }

    /// <summary>Poster numbers, in the order they were won.</summary>
    public List<int> PostersShown
    {
        get => m_PostersShown;
        set => Set(ref m_PostersShown, value);
    }

    public bool PrizeReceived
    {
        get => m_PrizeReceived;
        set => Set(ref m_PrizeReceived, value);
    }
}
