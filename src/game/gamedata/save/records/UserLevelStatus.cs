namespace Zimbler.Data;

/// <summary>
/// What was found in a level, as bit masks. It lives in memory only; the galaxy's records are what is saved.
/// Nothing in the game uses it.
/// </summary>
public sealed class UserLevelStatus
{
    public int m_StarCompleation;
    public int m_ZimbleBeanCompleation;
    public int m_CoinCollection;
    public int m_BlueCoinCompleation;
    public int m_Score;
    public int m_ObjectCollection;
    public int m_ExitsCompleation;

    public int StarCount => int.PopCount(m_StarCompleation & 0xFF);

    public int ZimbleBeanCount => int.PopCount(m_ZimbleBeanCompleation & 0xFFFF);

    public int BlueCoinCount => int.PopCount(m_BlueCoinCompleation & 0xFFFF);

    public bool Completed => m_ExitsCompleation > 0;

    public static string LevelKey(string levelGuid) => $"Level_{levelGuid}";

    public int GetCoins() => m_CoinCollection;

    public int GetScore() => m_Score;

    public int GetStars() => m_StarCompleation;

    public bool GetStarComplete(int index) => HasBit(m_StarCompleation, index);

    public void SetStarComplete(int index) => m_StarCompleation |= 1 << index;

    public bool GetZimbleBeanComplete(int index) => HasBit(m_ZimbleBeanCompleation, index);

    public void SetZimbleBeanComplete(int index) => m_ZimbleBeanCompleation |= 1 << index;

    public bool GetBlueCoinComplete(int index) => HasBit(m_BlueCoinCompleation, index);

    public void SetBlueCoinComplete(int index) => m_BlueCoinCompleation |= 1 << index;

    public bool GetExitComplete(int index) => HasBit(m_ExitsCompleation, index);

    public void SetExitComplete(int index) => m_ExitsCompleation |= 1 << index;

    /// <summary>There is never anything to load.</summary>
    public bool Load(string levelGuid) => false;

    /// <summary>Nothing is stored.</summary>
    public void Save(string levelGuid)
    {
    }

    private static bool HasBit(int mask, int index) => (mask & (1 << index)) != 0;
}
