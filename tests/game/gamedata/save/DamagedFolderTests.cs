/*
 * Makes one intact data folder with two successive saves, then damages a copy of it anew for each
 * seed and starts the game on it. What was loaded is serialised again and compared with the
 * payloads of both saves. From the files still whole, the test works out the best result that
 * could be expected, and reports each seed that came out worse. The counts of all outcomes go to
 * the test output.
 */
using Xunit.Abstractions;

namespace Tests;

/// <summary>Starts the game on folders in which one to four files were damaged by chance. Set ZIMBLER_DAMAGED_FOLDERS for a longer run.</summary>
public sealed class DamagedFolderTests(ITestOutputHelper output) : SaveTest
{
    /// <summary>
    /// Each folder is listed by itself. A path that turned up twice would make ToDictionary throw.
    /// </summary>
    private static readonly string[] s_Folders = ["", "backend", "backend/saves", "spare", "spare/backend"];

    /// <summary>
    /// Ordered from best to worst, because the test compares results with "&gt;".
    /// </summary>
    private enum Result
    {
        Latest,
        Earlier,
        Reset,
        WrongData,
    }

    [Fact]
    public void WhateverCanStillBeReachedAndCheckedIsLoaded()
    {
        int cases = int.Parse(Environment.GetEnvironmentVariable("ZIMBLER_DAMAGED_FOLDERS") ?? "120");
        Start([]);
        Save(LocalData.Instance, force: true);
        // The order matters: the second save leaves the first one behind as the local ".backup".
        byte[] earlier = SaveAndRemember(1), latest = SaveAndRemember(2);
        string backendCopy = BackendPath(Local);
        var intact = s_Folders.SelectMany(Disk.List).ToDictionary(path => path, path => Disk.Read(path)!);

        var tally = new SortedDictionary<string, int>();
        List<string> faults = [];
        // The seed alone decides the damage, so a reported seed can be repeated.
        for (int seed = 0; seed < cases; seed++)
        {
            Dictionary<string, byte[]> files = Damaged(intact, new Random(seed));
            Start(files);
            byte[] loaded = Payload();
            // Neither payload and no loaded version means the game started afresh. Neither payload
            // but a version means that damaged data was accepted.
            Result result = loaded.SequenceEqual(latest) ? Result.Latest : loaded.SequenceEqual(earlier) ? Result.Earlier
                : Composite.LoadedVersion == null ? Result.Reset : Result.WrongData;

            // Compares bytes instead of remembering what was damaged, since some damage leaves a
            // file as it was.
            bool Whole(string path) => files.TryGetValue(path, out byte[]? bytes) && bytes.SequenceEqual(intact[path]);
            bool Known(string path) => Whole(path) || Whole("spare/" + path);
            // Without the device id, its own or the spare one, the local copies cannot be
            // deciphered.
            bool hasKey = Known("device-id.txt");
            // The latest save needs either the backend's copy with the player's id, or the local
            // copy with the key. The earlier one is left only in the local backup, which needs the
            // key as well.
            Result due = (Whole(backendCopy) && Known("backend/player.txt")) || (hasKey && Whole(Local)) ? Result.Latest
                : hasKey && Whole(Local + ".backup") ? Result.Earlier : Result.Reset;

            // The format itself cannot tell a damaged local copy from a whole one.
            bool isBlind = due != Result.Latest && !Known(Local + ".digests");
            string line = $"{due} was there, {result} came{(isBlind ? " (no digests)" : "")}";
            tally[line] = tally.GetValueOrDefault(line) + 1;
            // Coming out better than expected is no fault.
            if (result > due && !isBlind)
            {
                faults.Add($"Seed {seed}: {line}. Damaged: {string.Join(", ", intact.Keys.Where(path => !Whole(path)))}");
            }
        }

        output.WriteLine(string.Join('\n', tally.Select(entry => $"{entry.Value,6} {entry.Key}")));
        Assert.True(faults.Count == 0, string.Join('\n', faults.Take(10)));
    }

    private static Dictionary<string, byte[]> Damaged(Dictionary<string, byte[]> intact, Random random)
    {
        var files = new Dictionary<string, byte[]>(intact);
        string[] paths = [.. intact.Keys];
        random.Shuffle(paths);
        // Takes one to four files, as the upper limit of Next is exclusive. The "loc01" files are
        // left out: they are not part of the composite that is compared.
        foreach (string path in paths.Where(path => !path.Contains("loc01")).Take(random.Next(1, 5)))
        {
            // A copy, so that the changes below do not reach the intact bytes that later seeds
            // start from.
            byte[] bytes = files[path] = [.. intact[path]];
            int at = random.Next(bytes.Length);
            // Removal, cutting, mixing up and zeroing have one chance in six each; flipping bits
            // has two.
            switch (random.Next(6))
            {
                case 0: files.Remove(path); break;
                // The cut may fall at 0, which leaves an empty file.
                case 1: files[path] = bytes[..at]; break;
                // The other file may turn out to be the same one, which then stays whole.
                case 2: files[path] = intact[paths[random.Next(paths.Length)]]; break;
                case 3: bytes.AsSpan(at, Math.Min(16, bytes.Length - at)).Clear(); break;
                default:
                    // Flips one to three bits. The same bit hit twice is restored.
                    for (int flips = random.Next(1, 4); flips > 0; flips--)
                    {
                        bytes[random.Next(bytes.Length)] ^= (byte)(1 << random.Next(8));
                    }

                    break;
            }
        }

        return files;
    }

    private static byte[] Payload()
    {
        var payload = new MemoryStream();
        TimeUtils.Run(Composite.DoSave(force: false, payload, useProviders: false, completion: null));
        return payload.ToArray();
    }

    /// <summary>
    /// Coins and outfit differ with each number, so the payloads do too. The header is cut off
    /// because it holds the time, which the comparison must not depend on.
    /// </summary>
    private byte[] SaveAndRemember(int coins)
    {
        GameProgress.Instance.CurrentCharacterID = $"Outfit {coins}";
        SaveCoins(coins);
        return BackendCopy()[SaveData.File.Header.Size..];
    }

    private void Start(Dictionary<string, byte[]> files)
    {
        var folder = new MemoryDataFolder();
        files.ToList().ForEach(file => folder.Replace(file.Key, file.Value));
        (World.Doors.DataFolder, World.Doors.Device) = (folder, new SystemDevice(folder));
        Logged.Clear();
        NextStart();
        Load();
    }
}
