namespace Zimbler.Data;

/// <summary>Whether the player has been told about one bean currency.</summary>
[Version(0, 0, 1)]
public sealed class CurrencyBUserData : ProgressRecord
{
    [Saved, Version(0, 0, 1)] private bool m_InfoRead;

    public bool InfoRead
    {
        get => m_InfoRead;
        set => Set(ref m_InfoRead, value);
    }
}
