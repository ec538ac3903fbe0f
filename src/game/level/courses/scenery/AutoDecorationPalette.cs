namespace Zimbler.Level;

/// <summary>The scenery that a band beside the way is filled with.</summary>
public sealed class AutoDecorationPalette : Asset
{
    public List<AutoDecorationItem> m_Items = [];

    /// <summary>Pieces for each unit along the track.</summary>
    public float m_Density = 0.01f;

    /// <summary>The item that a draw from 0 to 1 falls on, each as likely as its weight says; none when nothing has a weight.</summary>
    public static AutoDecorationItem? Pick(IReadOnlyCollection<AutoDecorationItem> items, float draw)
    {
        float sum = items.Sum(item => item.m_Weight), total = 0;
        return sum <= 0 ? null : items.FirstOrDefault(item => item.m_Weight != 0 && sum * draw <= (total += item.m_Weight));
    }

    public float CalculateProbability(float weight) =>
        m_Items.Where(item => item.NamesRecord).Sum(item => item.m_Weight) is > 0 and var sum ? weight / sum : 0;

    /// <summary>The identifier of a record of the current themes, drawn among the items whose threshold is reached.</summary>
    public string? GetRandomElement(float threshold) =>
        Pick(m_Items.FindAll(item => item.m_Threshold <= threshold && RecordOf(item) != null), Chance.Value) is { } drawn ? RecordOf(drawn)!.Identifier : null;

    private static DetailDescriptorBase? RecordOf(AutoDecorationItem item) => item.m_ReferenceGUID != ""
        ? ThemeManager.Instance.GetDetailDescriptorByID(item.m_ReferenceGUID)
        : ThemeManager.Instance.GetDetailDescriptorByName(item.m_ReferencedTypeName);
}
