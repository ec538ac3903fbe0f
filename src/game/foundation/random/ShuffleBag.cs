namespace Zimbler.Foundation;

/// <summary>Deals its items in random order, each once, and then starts again.</summary>
public class ShuffleBag<T>
{
    public ShuffleBag(IEnumerable<T> items)
    {
        BagList = [.. items];
        Remain = Count;
    }

    /// <summary>The items; those not yet dealt come first.</summary>
    public List<T> BagList { get; }

    public int Count => BagList.Count;

    /// <summary>How many items are left before the next refill.</summary>
    public int Remain { get => Math.Min(field, Count); private set; }

    protected Random Generator { get; } = Chance.NewGenerator();

    /// <summary>The next item; the default value from an empty bag.</summary>
    public virtual T Next() => Refill() ? Deal(Generator.Next(0, Remain)) : default!;

    /// <summary>The item is not dealt before the next refill.</summary>
    public void Add(T item) => BagList.Add(item);

    public void Remove(T item)
    {
        BagList.Remove(item);
        Remain = Math.Min(Remain, Count);
    }

    public void Clear()
    {
        BagList.Clear();
        ReShuffle();
    }

    public void ReShuffle() => Remain = 0;

    /// <summary>Puts everything back once all is dealt. False when the bag holds nothing at all.</summary>
    protected bool Refill()
    {
        if (Remain == 0)
        {
            Remain = Count;
        }

        return Remain > 0;
    }

    protected T Deal(int index)
    {
        BagList.Swap(index, --Remain);
        return BagList[Remain];
    }
}
