/*
 * Damages, removes or swaps the copies of a save and checks which one the next load picks and what
 * is put aside. The copies are the local file, its backup and the backend's copy, with two digest
 * lists beside them. Tests typically save known coin balances, spoil a copy, call NextStart to
 * begin afresh, and load. The balance then tells which copy was used, and the set-aside folder
 * shows whether the rejected bytes were kept. ForEveryDamageOf repeats this for many damaged
 * versions of one file and restores the files after each.
 */
namespace Tests;

/// <summary>Whatever happens to the files, what the player earned comes back, or is at least kept.</summary>
public sealed class RecoveryTests : SaveTest
{
    /// <summary>
    /// Tests that replace or remove the digests must treat both lists, or the other one could still
    /// vouch for the file.
    /// </summary>
    private static readonly string[] s_DigestLists = [Local + ".digests", $"spare/{Local}.digests"];

    /// <summary>
    /// After the saves of 1 and 2, the backend holds 2 and the local backup still holds 1, so
    /// signing in decides which balance comes back.
    /// </summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void EveryFlippedOrCutLocalFileFallsBackToTheNextGoodCopy(bool signedIn, int expectedCoins)
    {
        SaveCoins(1);
        SaveCoins(2);

        ForEveryDamageOf(Local, Disk.Read(Local)!, bytes => Disk.Replace(Local, bytes), signedIn, damaged =>
        {
            Assert.Equal(expectedCoins, Wallet.CurrencyCoins);
            Assert.Equal(damaged, Disk.Read(Assert.Single(DataFolder.List("set-aside"))));
        });
    }

    [Fact]
    public void NoDamageToTheBackendCopyOrTheDigestsChangesWhatIsLoaded()
    {
        SaveCoins(1);
        SaveCoins(2);
        // The first 21 bytes are left out, so a load may rewrite the header but not the content
        // behind it.
        byte[] payload = Decipher(Local)[21..];
        void IsUnharmed(byte[] damaged)
        {
            Assert.Equal(payload, Decipher(Local)[21..]);
            Assert.Equal(2, Wallet.CurrencyCoins);
        }

        ForEveryDamageOf("the backend copy", BackendCopy(), PutBackendCopy, signedIn: true, IsUnharmed);
        ForEveryDamageOf("the digests", Disk.Read(Local + ".digests")!, bytes => Disk.Replace(Local + ".digests", bytes), false, IsUnharmed);
    }

    [Fact]
    public void TheBackendHandsOutNothingThatChangedInItsFolder()
    {
        SaveCoins(1);
        byte[] changed = BackendCopy();
        // One bit changes in the header and one in the content, while the rest of the stored
        // backend text stays as it was. The load must therefore reject the copy and take the local
        // balance of 1.
        changed[15] ^= 0x10;
        changed[SaveData.File.Header.Size + 6] ^= 1;
        string stored = DataFolder.ReadText(BackendPath(Local))!.Replace(Convert.ToBase64String(BackendCopy()), Convert.ToBase64String(changed));
        DataFolder.Replace(BackendPath(Local), stored);
        NextStart();

        Assert.True(Load());

        Assert.Equal((1, false), (Wallet.CurrencyCoins, GameProgress.Instance.HasPlayedFirstLevel.Value));
        Assert.Equal(stored, DataFolder.ReadText(Assert.Single(DataFolder.List("set-aside"))));
    }

    [Fact]
    public void WithoutDigestsTheBackendsCopyBeatsALocalOneWithTheSameHeader()
    {
        // Each of the three bytes of this number is the letter M in ASCII, so the balance can be
        // found in the deciphered file by searching for "MMM". Zeroing one byte changes the
        // balance and leaves the header alone.
        SaveCoins(0x4d4d4d);
        byte[] changed = Decipher(Local);
        changed[changed.AsSpan().IndexOf("MMM"u8)] = 0;
        Disk.Replace(Local, Encipher(changed));
        Array.ForEach(s_DigestLists, Disk.Delete);
        NextStart();

        Assert.True(Load());

        Assert.Equal(0x4d4d4d, Wallet.CurrencyCoins);
        Assert.Equal(Encipher(changed), Disk.Read(Assert.Single(DataFolder.List("set-aside"))));
    }

    [Fact]
    public void AnotherFilesDigestsCondemnNothing()
    {
        SaveCoins(1);
        Save(LocalData.Instance, force: true);
        // These lists are intact but describe loc01, so they must not count as evidence against
        // the local file.
        Array.ForEach(s_DigestLists, list => Disk.Replace(list, Disk.Read("loc01.digests")));
        NextStart(signedIn: false);

        Assert.True(Load());
        Assert.Equal(1, Wallet.CurrencyCoins);
    }

    [Fact]
    public void WhenNoCopyIsGoodTheyAreAllKeptBeforeTheReset()
    {
        SaveCoins(1);
        SaveCoins(2);
        // The three cuts differ in length, so the copies can be told apart when the set-aside
        // folder is compared.
        byte[][] damaged = [Disk.Read(Local)![..^8], Disk.Read(Local + ".backup")![..^16], BackendCopy()[..^1]];
        Disk.Replace(Local, damaged[0]);
        Disk.Replace(Local + ".backup", damaged[1]);
        PutBackendCopy(damaged[2]);
        NextStart();

        Assert.False(Load());
        Assert.All(Composite.Files, file => Assert.True(file.IsValid));
        Assert.Equal(0, Wallet.CurrencyCoins);
        // Two saves replace both the local file and its backup, which shows that the damaged bytes
        // were kept elsewhere.
        SaveCoins(3);
        SaveCoins(4);

        // Both sides are sorted as hex text because the order and the names of the kept files do
        // not matter.
        Assert.Equal(damaged.Select(Convert.ToHexString).Order(), DataFolder.List("set-aside").Select(Disk.Read).Select(Convert.ToHexString!).Order());
    }

    [Fact]
    public void ABadCopyLeavesNoTraceInTheGoodOne()
    {
        SaveCoins(1);
        byte[] good = BackendCopy();
        GameProgress.Instance.GetBoostUserData("Ghost").Quantity = 9;
        Save(GameProgress.Instance);
        // The bad copy holds the Ghost record, then four surplus bytes, and its header is dated 60
        // seconds ahead of the good one.
        PutBackendCopy(WithHeader([0, 0, 1, .. BackendCopy("sav01")[21..], 0, 0, 9, 1], Time.UtcNow.ToUnixTime() + 60));
        NextStart();

        Assert.True(Load());
        // Saving again writes out what is in memory, so a Ghost record left by the failed read
        // would show up in the new backend copy.
        Save(force: true);

        Assert.Equal(good[21..], BackendCopy()[21..]);
    }

    [Fact]
    public void ACopyFromAnotherDeviceIsKeptButNotUsed()
    {
        SaveCoins(1);
        byte[] foreign = Disk.Read(Local)!;
        Machine.UniqueId = "ffeeddccbbaa99887766554433221100";
        NextStart(signedIn: false);

        Load();

        Assert.Equal(0, Wallet.CurrencyCoins);
        Assert.Equal(foreign, Disk.Read(Assert.Single(DataFolder.List("set-aside"))));
    }

    [Fact]
    public void AFreshStartWhileTheBackendIsDownDoesNotDestroyTheOnlyCopy()
    {
        SaveCoins(500);
        byte[] only = BackendCopy();
        // The balance of 500 now exists only in the backend, which fails during the next load.
        Disk.Delete(Local);
        NextStart();
        Server.Failing = true;
        Load();
        Server.Failing = false;

        SaveCoins(1);
        // This start could not read the backend copy, so the save must leave it alone. After the
        // next start has read it, it is put aside and the save of 2 may replace it.
        Assert.Equal(only, BackendCopy());
        NextStart();
        Load();
        SaveCoins(2);

        Assert.Equal(Decipher(Local), BackendCopy());
        Assert.Equal(only, Disk.Read(Assert.Single(DataFolder.List("set-aside"))));
    }

    [Fact]
    public void ACopyThatCannotBePutAsideIsNotOverwritten()
    {
        SaveCoins(1);
        Disk.Replace(Local, [1, 2, 3]);
        Disk.AllowsChange = path => !path.StartsWith("set-aside");
        NextStart(signedIn: false);

        Assert.False(Load());
        // Even a forced save is refused, since it would overwrite the only instance of bytes that
        // could not be moved.
        Assert.False(Save(force: true));

        ExpectError("Cannot move");
        ExpectError("is not saved");
        Assert.Equal([1, 2, 3], Disk.Read(Local));
    }

    [Fact]
    public void ASaveOfANewerGameIsRefusedAndLeftAsItIs()
    {
        FutureSave.Instance.Save(force: true);
        byte[] future = Disk.Read(Local)!;
        NextStart();

        Assert.False(Load());
        Wallet.CurrencyCoins = 1;
        Assert.False(Save());
        // Quitting is another occasion to save, and it must leave the newer file untouched as
        // well.
        World.Quit();

        ExpectError("is not saved");
        Assert.Equal(future, Disk.Read(Local));
        NextStart();
        Assert.True(Load(FutureSave.Instance));
    }

    [Theory]
    [InlineData(Local)]
    [InlineData(Local + ".backup")]
    [InlineData(Local + ".digests")]
    [InlineData($"spare/{Local}.digests")]
    public void AFullDiskFailsTheSaveAndLeavesTheOldFileHoweverOftenItIsTried(string failingPath)
    {
        NextStart(signedIn: false);
        SaveCoins(1);
        Disk.AllowsChange = path => path != failingPath;

        // A save that shifted files before failing might survive one attempt and lose the good
        // balance on a later one, hence the 38 tries.
        for (int coins = 2; coins < 40; coins++)
        {
            Wallet.CurrencyCoins = coins;
            Assert.False(Save());
            Assert.True(Composite.IsDirty);
            Assert.True(Load());
            Assert.Equal(1, Wallet.CurrencyCoins);
        }

        ExpectError("No space left");
    }

    /// <summary>Loads once for a flipped bit in each byte, and once for each seventh shorter length.</summary>
    private void ForEveryDamageOf(string what, byte[] intact, Action<byte[]> store, bool signedIn, Action<byte[]> check)
    {
        // The snapshot covers the root and the backend folder, because a load may repair or
        // rewrite files other than the damaged one.
        var before = new[] { "", "backend/saves" }.SelectMany(Disk.List).ToDictionary(path => path, path => Disk.Read(path)!);
        // The flipped bit moves with the position: byte 10 has bit 2 flipped, since 10 % 8 is 2.
        var flipped = intact.Select((value, at) => (byte[])[.. intact[..at], (byte)(value ^ (1 << (at % 8))), .. intact[(at + 1)..]]);
        // For 50 bytes this gives the lengths 0, 7 and so on up to 42.
        var cut = Enumerable.Range(0, intact.Length / 7).Select(step => intact[..(step * 7)]);
        NextStart(signedIn);
        foreach (byte[] damaged in flipped.Concat(cut))
        {
            store(damaged);
            // No save holds -1, so a load that leaves the old value in memory cannot pass.
            Wallet.CurrencyCoins = -1;

            Assert.True(Load(), $"Damage to {what}: {Convert.ToHexString(damaged)}");
            check(damaged);

            // The folder is emptied because the checks expect exactly one file in it after each
            // load.
            Disk.List("set-aside").ToList().ForEach(Disk.Delete);
            before.ToList().ForEach(file => Disk.Replace(file.Key, file.Value));
        }
    }
}
