using System.Security.Cryptography;
using System.Text;

namespace Tests;

/// <summary>A world with a signed-in backend, and ways to get at the stored copies without the game's own code.</summary>
public abstract class SaveTest : WorldTest
{
    protected const string Local = "comp.sav";

    protected SaveTest() => Server = LocalBackend.InstallSignedIn();

    protected static MemoryDataFolder Disk => (MemoryDataFolder)World.Doors.DataFolder;

    protected static MemoryDevice Machine => (MemoryDevice)World.Doors.Device;

    protected static KestraneSaveFile Composite => KestraneSaveFile.Instance;

    protected LocalBackend Server { get; private set; }

    protected static byte[] Encipher(byte[] plain, string key = "starbeans0123456789abcde") => Cipher(key).EncryptCbc(plain, "PinkFros"u8);

    protected static byte[] Decipher(string file, string key = "starbeans0123456789abcde") => Cipher(key).DecryptCbc(Disk.Read(file)!, "PinkFros"u8);

    /// <summary>Puts a header before a payload. The checksum is that of the last seven bytes, as for any payload that does not end in a run of zeros.</summary>
    protected static byte[] WithHeader(byte[] payload, long unixSeconds = 1000) =>
    [
        .. "YOLT"u8, .. BitConverter.GetBytes(payload[^7..].Aggregate(0, (sum, value) => (sum * 32) + value)),
        .. BitConverter.GetBytes(payload.Length), .. BitConverter.GetBytes(unixSeconds), 0, .. payload,
    ];

    protected static byte[] BackendCopy(string file = Local) => Convert.FromBase64String(DataFolder.ReadText(BackendPath(file))!.Split('\n')[0]);

    /// <summary>As if it had been uploaded like this: the backend vouches for it.</summary>
    protected static void PutBackendCopy(byte[] copy) =>
        DataFolder.Replace(BackendPath(Local), Seal.Add($"{Local}.{Backend.Client.UserId}", Convert.ToBase64String(copy)));

    protected static string BackendPath(string file) => $"backend/saves/{file}.{Backend.Client.UserId}.txt";

    protected bool Save(SaveData.File? file = null, bool force = false) => Await(done => (file ?? Composite).Save(force, done));

    protected bool Load(SaveData.File? file = null) => Await((file ?? Composite).Load);

    /// <summary>Saves a balance, a few seconds after whatever came before.</summary>
    protected void SaveCoins(int coins)
    {
        Clock.Advance(5);
        Wallet.CurrencyCoins = coins;
        Assert.True(Save(force: true));
    }

    protected void NextStart(bool signedIn = true)
    {
        Restart();
        Backend.Client = Server = signedIn ? LocalBackend.InstallSignedIn() : new LocalBackend();
    }

    /// <summary>Runs a save or load to its end, and checks that its caller is answered exactly once.</summary>
    protected bool Await(Action<Action<bool>> start)
    {
        List<bool> answers = [];
        start(answers.Add);
        RunUntil(() => answers.Count > 0, seconds: 120, dt: 0.1f);
        Step(2);
        return Assert.Single(answers);
    }

    private static TripleDES Cipher(string key)
    {
        var cipher = TripleDES.Create();
        cipher.Key = Encoding.ASCII.GetBytes(key);
        return cipher;
    }
}
