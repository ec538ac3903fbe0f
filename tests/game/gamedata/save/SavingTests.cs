/*
 * Checks how save files travel between memory, the disk and the backend, above all when a save
 * overlaps with an upload, a load, a quit or a kill. Most tests use the coin balance as a marker:
 * they save it, call NextStart, which starts again without quitting, and load to see which copy
 * won. A test that wants the saving done on the way out calls World.Quit first. Probe and Pair are
 * a small member file and its composite, used for hooks and fallback slots.
 */
namespace Tests;

public sealed class SavingTests : SaveTest
{
    [Fact]
    public void TheFirstStartKeepsTheDefaultsAndEndsValidAndClean()
    {
        Assert.False(GameProgress.Instance.IsValid);

        Assert.True(Load());

        Assert.All(Composite.Files.Append(Composite), file => Assert.True(file.IsValid && !file.IsDirty));
        Assert.Equal(-1, GameProgress.Instance.NumberOfLives.Value);
        Assert.True(Save());
        Assert.Empty(DataFolder.List());
    }

    [Fact]
    public void SavesDuringAnUploadAreOnTheDiskAtOnceAndGoUpTogetherAfterIt()
    {
        Load();
        Server.Latency = 3;
        List<int> answered = [];
        int uploads = 0;
        Server.Received += _ => uploads++;
        void SaveSoon(int coins)
        {
            Wallet.CurrencyCoins = coins;
            // A failed save would be noted as a negative number, so the lists compared below check
            // success and order together.
            Composite.Save(false, saved => answered.Add(saved ? coins : -coins));
        }

        SaveSoon(1);
        SaveSoon(2);
        SaveSoon(3);
        // The first save has sent its upload. The other two have only reached the disk, which is
        // enough to clear IsDirty.
        Assert.Equal((1, false), (uploads, Composite.IsDirty));
        Assert.False(Load());
        // After four seconds the first upload, with its latency of three, is answered, and a
        // single upload for 2 and 3 has reached the backend. Its own answer is still on the way.
        Run(4);
        Assert.Equal([1], answered);
        Assert.Equal(Decipher(Local), BackendCopy());

        // Later saves do not keep earlier callers waiting.
        SaveSoon(4);
        // Three more seconds bring the answer to the callers of 2 and 3 and let the third upload
        // leave, with 4. That caller is still waiting.
        Run(3);
        Assert.Equal([1, 2, 3], answered);
        Assert.Equal(3, uploads);

        // Killed: nothing is saved on the way out, and the last upload never leaves.
        SaveSoon(5);
        NextStart();
        Assert.NotEqual(Decipher(Local), BackendCopy());
        // The disk is now ahead of the backend, and the load has to prefer it.
        Load();
        Assert.Equal(5, Wallet.CurrencyCoins);
    }

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 1)]
    public void ASaveDuringALoadWaitsAndNeverOverwritesWhatIsBeingLoaded(bool hasSave, int expected)
    {
        if (hasSave)
        {
            SaveCoins(7);
        }

        NextStart();
        // The delay keeps the load going while the balance is changed and the save is asked for.
        Server.Latency = 1;
        Composite.Load();
        Wallet.CurrencyCoins = 1;

        // With a stored save, the waiting save is answered false and the loaded 7 replaces the 1.
        // Without one there is nothing to protect, so the save succeeds and the 1 is kept.
        Assert.Equal(!hasSave, Save());
        NextStart();
        Load();
        Assert.Equal(expected, Wallet.CurrencyCoins);
    }

    [Fact]
    public void QuittingSendsTheUploadThatWasWaiting()
    {
        Load();
        Server.Latency = 3;
        // Nothing has changed since the load, so the save is forced, to get an upload under way
        // that the next one must wait for.
        Composite.Save(force: true);
        Wallet.CurrencyCoins = 2;
        Composite.Save();

        World.Quit();

        Assert.Equal(Decipher(Local), BackendCopy());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFailedUploadIsRepeatedByTheNextSaveEvenWithoutAChange(bool timesOut)
    {
        Load();
        SaveCoins(1);
        (Server.Silent, Server.Failing) = (timesOut, !timesOut);
        // SaveCoins asserts success, so a save whose upload fails still counts as saved once the
        // disk has it.
        SaveCoins(2);
        Assert.Contains(Logged, entry => entry.Message.Contains("was not uploaded"));
        Assert.NotEqual(Decipher(Local), BackendCopy());

        Server.Silent = Server.Failing = false;
        Assert.True(Save());

        Assert.Equal(Decipher(Local), BackendCopy());
        Assert.False(Composite.Providers.IsStale);
    }

    [Fact]
    public void APlayerWhoIsNotSignedInSendsNothingToTheBackend()
    {
        NextStart(signedIn: false);
        Server.Received += request => Assert.Fail("A request was sent.");

        Load();
        SaveCoins(5);
        NextStart(signedIn: false);
        Load();

        Assert.Equal(5, Wallet.CurrencyCoins);
    }

    [Fact]
    public void AValueThatCannotBeStoredFailsTheSaveAndTouchesNoCopy()
    {
        SaveCoins(1);
        byte[] before = Decipher(Local);
        GameProgress.Instance.GetTeleporterUserData("Teleporter0").State = null!;

        Assert.False(Save());

        ExpectError("Save failed! Failed to serialize!");
        Assert.Equal(before, Decipher(Local));
        // The file stays dirty, so the change is not taken for saved.
        Assert.True(Composite.IsDirty);
    }

    [Fact]
    public void QuittingSavesBothFilesEvenDuringAnUpload()
    {
        // Both loads must end before the quit, since a quit during a load writes nothing, as the
        // next test shows for the composite.
        Load(LocalData.Instance);
        Load();
        Server.Silent = true;
        Wallet.CurrencyCoins = 1;
        Composite.Save();
        Wallet.CurrencyCoins = 2;
        LocalData.VolumeMusic = 0.25f;

        World.Quit();
        NextStart();
        Load(LocalData.Instance);
        Load();

        Assert.Equal((2, 0.25f), (Wallet.CurrencyCoins, LocalData.VolumeMusic));
    }

    [Fact]
    public void QuittingBeforeTheLoadHasEndedWritesNothing()
    {
        SaveCoins(7);
        NextStart();
        Composite.Load();
        Wallet.CurrencyCoins = 0;

        World.Quit();
        NextStart();
        Load();

        Assert.Equal(7, Wallet.CurrencyCoins);
    }

    [Fact]
    public void AMemberSavedAloneIsStillSavedByTheComposite()
    {
        Load();
        SaveCoins(1);
        Wallet.CurrencyCoins = 50;
        // This writes only the wallet's own copy. The composite must still notice the change,
        // because its copy is the one that the next load reads.
        Assert.True(Save(Wallet.Instance));

        Assert.True(Save());
        NextStart();
        Load();

        Assert.Equal(50, Wallet.CurrencyCoins);
    }

    [Fact]
    public void TheMembersOwnCopiesAreReadOnlyWhileTheCompositeHasNone()
    {
        Wallet.CurrencyCoins = 3;
        Save(Wallet.Instance);
        NextStart();

        int? coinsWhenDone = null;
        // The callback notes the balance at the moment it is answered, so it would expose an
        // answer given before the member's copy was in.
        Composite.Load(_ => coinsWhenDone = Wallet.CurrencyCoins);
        RunUntil(() => Wallet.Instance.IsValid);
        Assert.Equal(3, Wallet.CurrencyCoins);
        RunUntil(() => coinsWhenDone == 3);

        SaveCoins(4);
        Wallet.CurrencyCoins = 5;
        // The wallet's own copy now holds 5 and is the later one, yet the composite's copy with 4
        // is used.
        Save(Wallet.Instance);
        NextStart();
        Load();
        Assert.Equal(4, Wallet.CurrencyCoins);
    }

    [Fact]
    public void DeletingOverwritesEveryCopyWithTheDefaults()
    {
        SaveCoins(9);

        Composite.Delete();
        Assert.Equal(Decipher(Local), BackendCopy());
        NextStart();

        Assert.True(Load());
        Assert.Equal(0, Wallet.CurrencyCoins);
    }

    [Fact]
    public void HooksRunOnceAndOneThatThrowsStillAnswersTheCaller()
    {
        Assert.True(Load(Pair.Instance));
        Assert.Equal(1, Probe.Instance.PostLoads);

        Probe.Instance.Throws = true;
        Assert.False(Save(Pair.Instance, force: true));
        Load(Pair.Instance);

        // One error comes from PreSave during the save and one from PostLoad during the load.
        // Neither may leave the file busy.
        Assert.Equal(2, ExpectError("hook"));
        Assert.False(Pair.Instance.IsBusy);
    }

    [Fact]
    public void ABadSlotFallsBackToTheSlotBefore()
    {
        foreach (int value in new[] { 1, 2 })
        {
            Probe.Instance.Value = value;
            Save(Probe.Instance);
        }

        // The saves above put 1 into probe-1 and 2 into probe-2. Three stray bytes are no valid
        // save, so the load goes back to probe-1 and its 1.
        Disk.Replace("probe-2", [1, 2, 3]);
        NextStart();

        Assert.True(Load(Probe.Instance));
        Assert.Equal((1, "probe-1"), (Probe.Instance.Value.Value, Probe.Instance.Filename));
    }

    [Version(0, 0, 1)]
    private sealed class Probe : File<Probe>
    {
        [Saved, Version(0, 0, 1)] public Variable<int> Value = 0;
        public int PostLoads;
        public bool Throws;

        public Probe()
            : base("probe", noOfFallbacks: 2) => Providers.Add(new LocalFile(""));

        protected override void PreSave()
        {
            // The assertion serves as the throw, and its message is the text that ExpectError
            // looks for.
            Assert.False(Throws, "hook");
            base.PreSave();
        }

        protected override void PostLoad()
        {
            Assert.False(Throws, "hook");
            PostLoads++;
        }
    }

    [Version(0, 0, 1)]
    private sealed class Pair : CompositeSaveFile<Pair>
    {
        public Pair()
            : base("pair") => Providers.Add(new LocalFile(""));

        protected override IReadOnlyList<SaveData.File> GetFileList(VersionAttribute version) => [Probe.Instance];
    }
}
