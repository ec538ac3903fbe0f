using System.Security.Cryptography;
using BenchmarkDotNet.Attributes;
using Zimbler;

namespace Benchmarks;

/// <summary>Saving and loading a full profile on a real disk, beside the bare disk work for as many bytes.</summary>
[MemoryDiagnoser]
public class SaveBenchmarks
{
    private const int Outfits = 40;
    private const int Boosts = 10;

    private readonly TripleDES m_Cipher = TripleDES.Create();

    private DirectoryInfo m_Folder = null!;
    private World m_World = null!;
    private byte[] m_Bytes = [];

    /// <summary>A signed-in player has a second copy, which the local backend writes to the same disk.</summary>
    [Params(false, true)]
    public bool SignedIn { get; set; }

    [GlobalSetup]
    public void PlayEverything()
    {
        // Not the system's temporary folder, which often lies in memory.
        m_Folder = Directory.CreateDirectory(Path.Join(AppContext.BaseDirectory, "benchmark-saves"));
        ZimblerGame.RegisterContentTypes();
        m_World = new World(new Doors { Content = FolderContentSource.NearProgram(), DataFolder = new DiskDataFolder(m_Folder.FullName) });
        Backend.Client = SignedIn ? LocalBackend.InstallSignedIn() : new LocalBackend();
        Await(KestraneSaveFile.Instance.Load);
        Await(done => StaticData.RefreshAll(null, () => done(true)));

        GameProgress progress = GameProgress.Instance;
        foreach (LevelField level in LevelManager.Instance.Levels)
        {
            level.PersistentData.RegisterHighScore(100_000);
        }

        foreach (Quest quest in QuestDataManager.Instance.AllQuests)
        {
            QuestSaveFile.Instance.SetHasQuestIntroBeenShown(quest, true);
        }

        ShipRoomDataManager.Instance.ToList().ForEach(room => progress.GetShipRoomUserData(room.RoomID!).Unlocked = true);
        Enumerable.Range(0, Outfits).ToList().ForEach(outfit => progress.GetCharacterUserData($"Outfit{outfit}").Unlocked = true);
        Enumerable.Range(0, Boosts).ToList().ForEach(boost => progress.GetBoostUserData($"Boost{boost}").Unlocked = true);

        Save();
        m_Bytes = DataFolder.ReadBytes(KestraneSaveFile.Instance.Filename)!;
        Console.WriteLine($"// A full profile takes {m_Bytes.Length} bytes.");
    }

    [GlobalCleanup]
    public void CleanUp()
    {
        m_World.Dispose();
        m_Cipher.Dispose();
        m_Folder.Delete(recursive: true);
    }

    [Benchmark(Baseline = true)]
    public byte[] BareWriteFlushRenameRead()
    {
        string path = Path.Join(m_Folder.FullName, "bare");
        using (var file = new FileStream(path + ".new", FileMode.Create))
        {
            file.Write(m_Bytes);
            file.Flush(flushToDisk: true);
        }

        File.Move(path + ".new", path, overwrite: true);
        return File.ReadAllBytes(path);
    }

    /// <summary>What the file format costs before anything is serialised or written: no save and load can go below this plus the baseline.</summary>
    [Benchmark]
    public byte[] BareEncipherDecipher() => m_Cipher.DecryptCbc(m_Cipher.EncryptCbc(m_Bytes, m_Cipher.IV), m_Cipher.IV);

    [Benchmark]
    public void SaveAndLoad()
    {
        Save();
        Load();
    }

    [Benchmark]
    public void Save()
    {
        Wallet.CurrencyCoins++;
        Await(done => KestraneSaveFile.Instance.Save(false, done));
    }

    [Benchmark]
    public void Load() => Await(KestraneSaveFile.Instance.Load);

    private void Await(Action<Action<bool>> start)
    {
        bool? success = null;
        start(answer => success = answer);
        while (success == null)
        {
            m_World.Step();
        }

        if (success == false)
        {
            throw new InvalidOperationException("The work that is being measured failed.");
        }
    }
}
