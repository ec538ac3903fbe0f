/*
 * Puts different copies of a save on the local disk and in the backend, then checks which one a
 * load takes. PayloadWith makes the bytes of a copy, WithHeader stamps them with a time, and
 * NextStart comes before a load that should start from the files. The coins tell the copies apart:
 * as a rule 1 and 2.
 */
namespace Tests;

/// <summary>Which copy a load takes when they differ.</summary>
public sealed class ConflictTests : SaveTest
{
    /// <summary>
    /// The expected number is the coins of the winner: 1 is the local copy, 2 the backend's. At
    /// equal times the backend wins, whether or not the lengths differ.
    /// </summary>
    [Theory]
    [InlineData(2000, 1000, false, 1)]
    [InlineData(1000, 2000, false, 2)]
    [InlineData(1000, 1000, false, 2)]
    [InlineData(1000, 1000, true, 2)]
    public void TheNewestCopyWinsThoughChecksumAndLengthAgree(long localTime, long backendTime, bool lengthsDiffer, int expected)
    {
        byte[] local = PayloadWith(coins: 1);
        // The outfit's name is part of the payload, so setting it between the two copies makes
        // their lengths differ.
        GameProgress.Instance.CurrentCharacterID = lengthsDiffer ? "Knight" : "";
        byte[] backend = PayloadWith(coins: 2);
        Disk.Replace(Local, Encipher(WithHeader(local, localTime)));
        PutBackendCopy(WithHeader(backend, backendTime));
        NextStart();

        Assert.True(Load());
        Assert.Equal(expected, Wallet.CurrencyCoins);
    }

    [Fact]
    public void AnEarlierSaveOfTheSameSecondDoesNotWinFromTheBackend()
    {
        SaveCoins(1);
        byte[] earlier = BackendCopy();
        GameProgress.Instance.CurrentCharacterID = "Knight";
        // Puts the clock back to the second in the first save's header, which starts at byte 12.
        // As the backend wins at equal times, the second save has to come out as the newer one by
        // other means than the clock.
        Clock.UtcNow = DateTime.UnixEpoch.AddSeconds(BitConverter.ToInt64(earlier, 12));
        Save();
        PutBackendCopy(earlier);
        NextStart();

        Load();

        Assert.Equal("Knight", GameProgress.Instance.CurrentCharacterID);
    }

    [Fact]
    public void AReloadKeepsNothingOfTheFormerPlayer()
    {
        // Taken before the purchase and the boost, so that neither is in this copy.
        byte[] other = PayloadWith(coins: 2);
        Wallet.Purchase(4);
        BoostUserData boost = GameProgress.Instance.GetBoostUserData("Shield");
        boost.Quantity = 3;
        SaveCoins(1);
        Load();
        // The stamp lies a minute ahead, so this copy wins over the local one. There is no new
        // start in between: the load itself has to clear what is in memory.
        PutBackendCopy(WithHeader(other, Time.UtcNow.ToUnixTime() + 60));

        Assert.True(Load());

        Assert.Equal((2, false), (Wallet.CurrencyCoins, Wallet.HasPurchased(4)));
        Assert.Equal(0, GameProgress.Instance.GetBoostUserData("Shield").Quantity);
    }

    [Fact]
    public void OnlyALoneCompositeMayHaveSurplusBytes()
    {
        byte[] payload = PayloadWith(coins: 1);
        // Four extra bytes lie within the payload and two more behind it.
        PutBackendCopy([.. WithHeader([.. payload, 0, 0, 1, 9]), 0, 0]);
        NextStart();
        Assert.True(Load());
        Assert.Equal(1, Wallet.CurrencyCoins);

        // A copy without extra bytes is now there and is taken, although its stamp is just 500
        // seconds after the start of 1970.
        Disk.Replace(Local, Encipher(WithHeader(PayloadWith(coins: 2), unixSeconds: 500)));
        NextStart();
        Load();
        Assert.Equal(2, Wallet.CurrencyCoins);

        // The two volumes are 0.5 in the file. One byte too many makes the load fail, and the data
        // falls back to the valid default of 1.
        Disk.Replace("loc01", Encipher(WithHeader(Hex.Bytes("000001 0000003f 0000003f 09"))));
        Assert.False(Load(LocalData.Instance));
        Assert.Equal((true, 1f), (LocalData.Instance.IsValid, LocalData.VolumeMusic));
    }

    /// <summary>
    /// No data, text that is no base 64, and four bytes, which are fewer than a header has. None of
    /// these makes the load fail.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"Data": "not base 64!"}""")]
    [InlineData("""{"Data": "WU9MVA=="}""")]
    public void ABackendReplyWithoutACopyIsNoCopy(string reply)
    {
        Server.Scripts["GetSaveData"] = _ => BackendReply.Success(ScriptData.Parse(reply));

        Assert.True(Load());
    }

    /// <summary>
    /// Serialises the live game into a stream and returns the payload without a header. The coins
    /// and the test name stay changed in memory, so a test must load before it checks them.
    /// </summary>
    private byte[] PayloadWith(int coins)
    {
        Wallet.CurrencyCoins = coins;
        GameConfigurationData.Instance.ABName = "Default";
        var payload = new MemoryStream();
        Assert.True(Await(done => TimeUtils.Run(Composite.DoSave(force: false, payload, useProviders: false, done))));
        return payload.ToArray();
    }
}
