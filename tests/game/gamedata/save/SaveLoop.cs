using Zimbler;

namespace Tests;

/// <summary>The test assembly run as a program: it earns a coin, saves and reports the balance, until <see cref="KillTests"/> kills it.</summary>
internal static class SaveLoop
{
    /// <summary>Ties a second member file, and the length of the save, to the balance.</summary>
    public static string OutfitFor(int coins) => new('x', coins * 37 % 5000);

    private static void Main(string[] args)
    {
        ZimblerGame.RegisterContentTypes();
        var clock = new ManualClock { UtcNow = DateTime.UtcNow };
        using var world = new World(new Doors
        {
            Clock = clock,
            Content = FolderContentSource.NearProgram(),
            DataFolder = new DiskDataFolder(args[0]),
        });
        Backend.Client = bool.Parse(args[1]) ? LocalBackend.InstallSignedIn() : new LocalBackend();

        bool Succeeds(Action<Action<bool>> start)
        {
            bool? success = null;
            for (start(answer => success = answer); success == null; world.Step())
            {
                clock.Advance(0.001f);
            }

            return success.Value;
        }

        // The time limit ends a process whose test has died.
        bool going = Succeeds(KestraneSaveFile.Instance.Load);
        for (long end = Environment.TickCount64 + 60_000; going && Environment.TickCount64 < end;)
        {
            GameProgress.Instance.CurrentCharacterID = OutfitFor(++Wallet.CurrencyCoins);
            going = Succeeds(done => KestraneSaveFile.Instance.Save(false, done));
            Console.WriteLine(going ? Wallet.CurrencyCoins : -1);
        }
    }
}
