namespace Tests;

public sealed class DataFolderTests : WorldTest
{
    private readonly DirectoryInfo m_Outside = Directory.CreateTempSubdirectory("data-folder-");

    public override void Dispose()
    {
        m_Outside.Delete(recursive: true);
        base.Dispose();
    }

    [Fact]
    public void AFolderHasOneHolderAtATimeAndOneThatCannotBeWrittenStopsNobody()
    {
        string folder = Path.Join(m_Outside.FullName, "data");
        using (DataFolderLock? first = DataFolderLock.TryTake(folder))
        {
            Assert.NotNull(first);
            Assert.Null(DataFolderLock.TryTake(folder));
        }

        using DataFolderLock? next = DataFolderLock.TryTake(folder), belowAFile = DataFolderLock.TryTake(Path.Join(folder, "running.lock", "data"));
        Assert.True(next != null && belowAFile != null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void DiskAndMemoryBehaveAlike(bool onDisk)
    {
        Use(onDisk);
        Assert.Null(DataFolder.ReadText("logs/a.txt"));
        Assert.Empty(DataFolder.List("logs"));
        Assert.True(DataFolder.Delete("logs/a.txt"));

        DataFolder.Append("logs/b.txt", "one");
        DataFolder.Append("logs/b.txt", " twö");
        DataFolder.Replace("logs/a.txt", "first"u8.ToArray(), backupPath: "a.old");
        Assert.False(DataFolder.Exists("a.old"));
        DataFolder.Replace("logs/a.txt", "second"u8.ToArray(), backupPath: "a.old");
        DataFolder.Replace("logs/a.txt", "3"u8.ToArray(), backupPath: "a.old");

        Assert.Equal(["logs/a.txt", "logs/b.txt"], DataFolder.List("logs"));
        Assert.Equal(["a.old"], DataFolder.List());
        Assert.Equal(["3", "second", "one twö"], new[] { "logs/a.txt", "a.old", "logs/b.txt" }.Select(DataFolder.ReadText));

        DataFolder.Move("a.old", "logs/a.txt");
        DataFolder.Delete("logs/b.txt");
        Assert.Equal("second", DataFolder.ReadText(Assert.Single(DataFolder.List("logs"))));
        Assert.False(DataFolder.Move("a.old", "b.old"));
        ExpectError("Cannot move");
    }

    /// <summary>Windows lets nobody even read a file that another program has to itself. On Linux it is never in the way.</summary>
    [Fact]
    public void WhoeverLooksAtAFileForAMomentIsNotInTheWay()
    {
        FileStream? look = null;
        World.Doors.DataFolder = new DiskDataFolder(m_Outside.FullName) { WaitForOthers = () => look!.Dispose() };
        void WhileSomebodyHas(string file, Action use)
        {
            // On Windows it is shared with nobody. "None" would say so too, but be a lock on Linux.
            using (look = new FileStream(Path.Join(m_Outside.FullName, file), FileMode.Open, FileAccess.Read, FileShare.Inheritable))
            {
                use();
            }
        }

        DataFolder.Replace("a", "one");
        WhileSomebodyHas("a", () => DataFolder.Append("a", " two"));
        WhileSomebodyHas("a", () => DataFolder.Replace("a", "three"u8.ToArray(), backupPath: "a.old"));
        WhileSomebodyHas("a", () => Assert.Equal("three", DataFolder.ReadText("a")));
        WhileSomebodyHas("a.old", () => DataFolder.Move("a.old", "b"));
        WhileSomebodyHas("a", () => DataFolder.Delete("a"));

        Assert.Equal("one two", DataFolder.ReadText("b"));
        Assert.Equal(["b"], DataFolder.List());
    }

    [Theory]
    [InlineData("../secret")]
    [InlineData("a/../../secret")]
    [InlineData("/secret")]
    [InlineData("..\\secret")]
    [InlineData(".. /secret")]
    [InlineData("C:secret")]
    public void NoPathLeavesTheFolder(string path)
    {
        Use(onDisk: true);
        string secret = Path.Join(m_Outside.FullName, "secret");
        File.WriteAllText(secret, "mine");
        DataFolder.Replace("a/file", "");

        Assert.Null(DataFolder.ReadText(path));
        Assert.Empty(DataFolder.List(path));
        Assert.False(DataFolder.Replace(path, "x") | DataFolder.Append(path, "x") | DataFolder.Delete(path)
            | DataFolder.Move("a/file", path) | DataFolder.Move(path, "b") | DataFolder.Replace("a/file", [1], path));

        Assert.Equal(8, ExpectError("not a path inside the data folder"));
        Assert.Equal("mine", File.ReadAllText(secret));
    }

    [Fact]
    public void PreferencesOutliveTheRunAndKeepOneKindForEachKey()
    {
        Preferences.SetInt("runs", 3);
        Preferences.SetFloat("drift", float.NaN);
        Preferences.SetInt("name", 1);
        Preferences.SetString("name", "Zé");
        Preferences.SetInt("gone", 1);
        Preferences.DeleteKey("gone");

        Restart();

        Assert.Equal((3, float.NaN, "Zé"), (Preferences.GetInt("runs"), Preferences.GetFloat("drift"), Preferences.GetString("name")));
        Assert.Equal(7, Preferences.GetInt("name", 7));
        Assert.False(Preferences.HasKey("gone"));

        Preferences.DeleteAll();
        Restart();
        Assert.False(Preferences.HasKey("runs"));
    }

    [Fact]
    public void PreferencesAreSavedByTheTimeTheGameHasQuit()
    {
        Application.Quitting += () => Preferences.SetInt("runs", 3);

        World.Quit();

        Assert.Contains("3", DataFolder.ReadText("preferences.json"));
    }

    [Fact]
    public void DamagedPreferencesAreKeptAndStartAfresh()
    {
        DataFolder.Replace("preferences.json", "{\"runs\": {\"In");

        Assert.Equal(5, Preferences.GetInt("runs", 5));
        Assert.Equal(["preferences.json.damaged"], DataFolder.List());
    }

    [Fact]
    public void PreferencesThatCannotBeReadAreNotOverwritten()
    {
        Use(onDisk: true);
        DataFolder.Replace("preferences.json", "{\"runs\": {\"Int\": 3}}");
        using (new FileStream(Path.Join(DataFolder.Location, "preferences.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            // Windows does not let it be moved either. Here something else is in the way.
            DirectoryInfo inTheWay = Directory.CreateDirectory(Path.Join(DataFolder.Location, "preferences.json.damaged"));
            Preferences.SetInt("runs", 1);
            Preferences.Save();
            inTheWay.Delete();
        }

        Preferences.Save();
        ExpectError("Cannot");
        Assert.Contains("3", DataFolder.ReadText("preferences.json.damaged"));
    }

    private void Use(bool onDisk) =>
        World.Doors.DataFolder = onDisk ? new DiskDataFolder(Path.Join(m_Outside.FullName, "data")) : new MemoryDataFolder();
}
