namespace Zimbler.Foundation;

/// <summary>A shuffle bag in which heavier items tend to come earlier in each round. Nothing in the game uses it.</summary>
public class WeightedShuffleBag<T>(IEnumerable<T> items, Func<T, float> weightSelector) : ShuffleBag<T>(items)
{
    public override T Next()
    {
        Refill();
        float total = 0f;
        for (int i = 0; i < Remain; i++)
        {
            total += weightSelector(BagList[i]);
        }

        float threshold = total * (float)Generator.NextDouble();
        float sum = 0f;
        for (int i = 0; i < Remain; i++)
        {
            sum += weightSelector(BagList[i]);
            if (sum >= threshold)
            {
                return Deal(i);
            }
        }

        return default!;
    }
}
