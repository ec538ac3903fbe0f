/*
 * Fixes the numbers of the hashed and the xorshift generators and checks shuffling, shuffle bags
 * and weighted picks. Exact values are compared, so a change to either algorithm that alters its
 * sequence fails here.
 */
namespace Tests;

public sealed class RandomTests : WorldTest
{
    [Theory]
    [InlineData(0, 0, 0, 0f)]
    [InlineData(1, 0, 0, 0.37666386f)]
    [InlineData(0, 1, 0, 0.82882082f)]
    [InlineData(0, 0, 1, 0.3514789f)]
    [InlineData(3, 7, 12345, 0.85671139f)]
    public void A_cell_always_has_the_same_value(int x, int z, int seed, float expected)
    {
        Assert.Equal(expected, QzRandom.RandomRange(x, z, seed, 0f, 1f), 1e-7f);
        // The integer form scales the same fraction and excludes the upper end: 0.8288 gives 5 + 8
        // = 13.
        Assert.Equal(5 + (int)(expected * 10), QzRandom.RandomRange(x, z, seed, 5, 15));
    }

    [Fact]
    public void The_xorshift_generator_goes_on_from_an_exported_state()
    {
        var random = new QzRandom128();
        Assert.Equal("075bcd15159a55e51f123bb505491333", random.ExportSeedHash());
        Assert.Equal([597902826, 458295558, 1779455562], [random.NextInt(), random.NextInt(), random.NextInt()]);

        var restored = new QzRandom128();
        // Upper-case digits are accepted too.
        restored.ReSeed(random.ExportSeedHash().ToUpperInvariant());
        // The rejected seed must leave the state untouched, since the next two numbers still have
        // to follow the three drawn from the first generator.
        Assert.Throws<QzRandom128.SeedNotAcceptableException>(() => restored.ReSeed(new string('0', 32)));
        Assert.Equal([663552176, 507026878], [restored.NextInt(), restored.NextInt()]);
    }

    [Fact]
    public void Shuffling_bears_negative_random_numbers()
    {
        int[] items = [.. Enumerable.Range(0, 50)];
        // In C# the remainder of a negative number is negative, so a plain NextInt() % n would
        // give an index below zero.
        new NegativeRandom().Shuffle(items);
        Assert.NotEqual(Enumerable.Range(0, 50), items);
        Assert.Equal(Enumerable.Range(0, 50), items.Order());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bag_deals_everything_once_a_round_and_new_items_from_the_next(bool weighted)
    {
        ShuffleBag<int> bag = weighted ? new WeightedShuffleBag<int>([1, 2, 3], item => item) : new ShuffleBag<int>([1, 2, 3]);
        int first = bag.Next();
        bag.Add(4);
        // The new item is not counted until the current round is dealt out.
        Assert.Equal(2, bag.Remain);
        Assert.Equal([1, 2, 3], new[] { first, bag.Next(), bag.Next() }.Order());
        // Weights may change the order within a round, but not how often an item appears.
        Assert.Equal([1, 2, 3, 4], new[] { bag.Next(), bag.Next(), bag.Next(), bag.Next() }.Order());
    }

    [Fact]
    public void A_bag_survives_removal_and_emptiness()
    {
        var bag = new ShuffleBag<string>(["a", "b"]);
        bag.Remove("a");
        Assert.Equal("b", bag.Next());
        bag.Clear();
        // An emptied bag returns the default of its type, null for a string, and does not throw.
        Assert.Null(bag.Next());
    }

    /// <summary>
    /// The weights add up to 2. A value of 0.49 reaches 0.98 and stays in the first weight of 1,
    /// 0.5 reaches the next one, and 1 lies past the end and gives -1.
    /// </summary>
    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.49f, 1)]
    [InlineData(0.5f, 2)]
    [InlineData(1f, -1)]
    public void A_weighted_pick_never_takes_what_weighs_nothing(float value, int index) =>
        Assert.Equal(index, new[] { 0f, 1f, 1f }.RandomWeightedSelect(value, weight => weight));

    private sealed class NegativeRandom : IQzRandom
    {
        public int NextInt() => -7;
    }
}
