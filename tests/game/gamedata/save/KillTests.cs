/*
 * Runs SaveLoop in separate processes, kills them at random moments and loads what they left on
 * disk. RunAndKill answers the last balance a process printed, and the test then opens the same
 * folder in its own process and compares. The player folders live through all rounds, so a later
 * round starts from files that an earlier kill left behind.
 */
using System.Diagnostics;

namespace Tests;

/// <summary>Kills real processes in the middle of their saves. Set ZIMBLER_KILLS for a longer run.</summary>
public sealed class KillTests : SaveTest
{
    private const int Players = 4;

    [Fact]
    public async Task AKilledGameAlwaysLeavesItsLastSaveOrTheOneItWasWriting()
    {
        // The kills are split into rounds of four, so 16 gives four rounds. A remainder is
        // dropped, and fewer than four runs none.
        int kills = int.Parse(Environment.GetEnvironmentVariable("ZIMBLER_KILLS") ?? "16");
        DirectoryInfo root = Directory.CreateTempSubdirectory("saves-");
        string FolderOf(int player) => Path.Join(root.FullName, $"player{player}");

        // Half of the players have no backend copy to fall back on.
        static bool SignsIn(int player) => player % 2 == 0;
        try
        {
            for (int round = 0; round < kills / Players; round++)
            {
                int[] confirmed = await Task.WhenAll(Enumerable.Range(0, Players)
                    .Select(player => RunAndKill(FolderOf(player), SignsIn(player), new Random((round * Players) + player))));

                for (int player = 0; player < Players; player++)
                {
                    World.Doors.DataFolder = new DiskDataFolder(FolderOf(player));
                    NextStart(SignsIn(player));

                    Assert.True(Load());
                    // A process can die after finishing a save but before reporting it, so a
                    // confirmed 12 allows 12 or 13.
                    Assert.InRange(Wallet.CurrencyCoins, confirmed[player], confirmed[player] + 1);
                    // The outfit is derived from the balance, so a mixture of two saves would show
                    // here.
                    Assert.Equal(SaveLoop.OutfitFor(Wallet.CurrencyCoins), GameProgress.Instance.CurrentCharacterID);
                    Assert.Empty(DataFolder.List("set-aside"));
                }
            }
        }
        finally
        {
            root.Delete(recursive: true);
        }
    }

    /// <summary>Answers the last balance that the process reported as saved.</summary>
    private static Task<int> RunAndKill(string folder, bool signsIn, Random random) => Task.Factory.StartNew(
        () =>
        {
            string host = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
            using Process game = Process.Start(
                new ProcessStartInfo(host, [typeof(SaveLoop).Assembly.Location, folder, signsIn.ToString()]) { RedirectStandardOutput = true })!;
            // Waiting for three reports ensures that the process is up and saving before the
            // random delay begins.
            string reports = string.Join('\n', Enumerable.Range(0, 3).Select(_ => game.StandardOutput.ReadLine()));
            Thread.SpinWait(random.Next(200_000));
            Assert.False(game.HasExited, reports);
            game.Kill();
            game.WaitForExit();
            // Output still in the pipe is read after the exit, because the last report may have
            // come after the first three.
            return int.Parse($"{reports}\n{game.StandardOutput.ReadToEnd()}".TrimEnd().Split('\n')[^1]);
        },
        TaskCreationOptions.LongRunning);
}
