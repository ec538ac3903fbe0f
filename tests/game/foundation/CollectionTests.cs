/*
 * Covers the object pool, loosely typed map reads, list chunking and a dictionary stored as two
 * parallel lists. Cup, at the end, counts its returns so that the pool test can tell how often
 * cleaning ran.
 */
namespace Tests;

public sealed class CollectionTests : WorldTest
{
    /// <summary>
    /// Six cups are returned: capacity 5 keeps five and drops one, while a negative capacity keeps
    /// none.
    /// </summary>
    [Theory]
    [InlineData(5, 5)]
    [InlineData(-1, 0)]
    public void A_pool_makes_more_when_empty_but_keeps_only_its_capacity(int capacity, int kept)
    {
        var pool = new Pool<Cup>(capacity, () => new Cup());
        Cup[] first = [.. Enumerable.Range(0, 6).Select(_ => pool.Instance)];
        Array.ForEach(first, cup => cup.Dispose());
        // A second return must be ignored; otherwise this cup would be washed twice or could be
        // handed out to two users.
        first[0].ReturnToPool();
        Cup[] second = [.. Enumerable.Range(0, 6).Select(_ => pool.Instance)];

        Assert.Equal(6, second.Distinct().Count());
        Assert.Equal(kept, second.Intersect(first).Count());
        // The cup that found no room in the pool is washed as well.
        Assert.All(first, cup => Assert.Equal(1, cup.Washed));
    }

    [Fact]
    public void A_pooled_list_comes_back_empty()
    {
        var pool = new Pool<UnknowReceiverExtension.PooledList<int>>(1, () => new());
        using (var list = pool.Instance)
        {
            list.m_List.AddRange([1, 2]);
            Assert.Equal(3, list.Sum());
        }

        Assert.Empty(pool.Instance);
    }

    [Fact]
    public void Loose_maps_are_read_with_defaults()
    {
        Dictionary<string, object?> map = new() { ["on"] = true, ["off"] = "False", ["yes"] = "yes", ["n"] = " 42", ["none"] = null };

        // Each default is the opposite of the value that a successful read gives, so "yes", which
        // does not parse as a bool, and the absent key visibly fall back to true.
        Assert.Equal([true, false, true, true], new[] { "on", "off", "yes", "absent" }.Select(
            key => Dictionary_Extensions.GetValueOrDefault<bool>(map, key, key != "on")));
        Assert.Equal(42, Dictionary_Extensions.GetValueOrDefault<int>(map, "n", 0));
        // A key that is present with null gives null, not the default.
        Assert.Null(Dictionary_Extensions.GetValueOrDefault<string>(map, "none", "default"));
        // TryGetValue does not convert: the stored text " 42" is no int, although the read above
        // parsed it.
        Assert.False(DictionaryUtils.TryGetValue(map, "n", out int _));
    }

    [Fact]
    public void Chunks_need_a_positive_size()
    {
        Assert.Equal(["12", "34", "5"], IListExtensions.Chunk([1, 2, 3, 4, 5], 2).Select(chunk => string.Concat(chunk)));
        // The result is not enumerated, so the size has to be checked in the call itself.
        Assert.ThrowsAny<ArgumentException>(() => IListExtensions.Chunk([1], 0));
    }

    [Fact]
    public void A_stored_map_with_lists_of_different_lengths_stays_empty()
    {
        var map = new SerializableDictionary<int, string> { [1] = "a", [2] = "b" };
        map.OnBeforeSerialize();
        map.OnAfterDeserialize();
        Assert.Equal("b", map[2]);

        // Two keys now face one value; the map must end up empty rather than half filled.
        map.values.RemoveAt(0);
        Assert.StartsWith("there are 2 keys and 1 values", Assert.Throws<InvalidDataException>(map.OnAfterDeserialize).Message);
        Assert.Empty(map);
    }

    private sealed class Cup : Pool<Cup>.Poolable
    {
        public int Washed { get; private set; }

        protected override void OnReturnedToPool() => Washed++;
    }
}
