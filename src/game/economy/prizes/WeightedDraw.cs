namespace Zimbler.Economy;

/// <summary>The draw behind prize buckets and resource drops.</summary>
public static class WeightedDraw
{
    /// <summary>A draw that falls exactly between two entries goes to the earlier one. Null when there are none.</summary>
    public static T? Pick<T>(IReadOnlyList<T> entries, Func<T, float> weightOf)
        where T : class
    {
        var sum = 0f;
        for (var i = 0; i < entries.Count; i++)
        {
            sum += weightOf(entries[i]);
        }
        var draw = Chance.Range(0f, sum);
        var upper = 0f;
        for (var i = 0; i < entries.Count; i++)
        {
            var lower = upper;
            upper += weightOf(entries[i]);
            if (lower <= draw && draw <= upper)
            {
                return entries[i];
            }
        }
        return null;
    }
}
