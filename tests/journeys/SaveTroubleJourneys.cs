/*
 * Checks what the player is told when the save file is damaged, comes from a newer game or cannot
 * be written. Each test prepares the disk in memory, starts the game again and looks for the
 * message popup. IsToldOnce also saves and waits, to prove that the same trouble is not reported
 * twice.
 */
namespace Tests;

public sealed class SaveTroubleJourneys : GameTest
{
    private static MemoryDataFolder Disk => (MemoryDataFolder)World.Doors.DataFolder;

    [Journey]
    public void AnOlderCopy()
    {
        PlayAndDamage("comp.sav");
        Player.Launch();
        IsToldOnce(LocalisationEnum.SaveTrouble_OlderCopy);
        // PlayAndDamage saved 1 coin and then 2. With the newest file damaged, the copy before it
        // counts, which holds 1.
        Assert.Equal(1, Wallet.CurrencyCoins);

        Player.Quit();
        Player.Boot();
        IsToldNothing();
    }

    [Journey]
    public void NothingReadableIsToldOverThePauseOfTheFirstRun()
    {
        PlayAndDamage("comp.sav", "comp.sav.backup");
        Player.Launch(FirstLevelScene);
        IsToldOnce(LocalisationEnum.SaveTrouble_Reset);
        Assert.IsType<PausePopup>(UIManager.Instance.TopPanel);
    }

    [Journey]
    public void ANewerGame()
    {
        FutureSave.Instance.Save(force: true);
        Restart();
        Player.Launch();
        IsToldOnce(LocalisationEnum.SaveTrouble_NewerGame);
        ExpectError("is not saved");
    }

    [Journey]
    public void AFullDisk()
    {
        Player.Boot();
        // Only the main save file is refused; changes to other paths still go through.
        Disk.AllowsChange = path => path != "comp.sav";
        SaveCoins(1);
        IsToldOnce(LocalisationEnum.SaveTrouble_NotSaved);
        ExpectError("comp.sav");
    }

    /// <summary>
    /// The copies under backend/saves stay in place here, unlike in PlayAndDamage. The 2 coins
    /// survive the damage, so there is nothing to tell.
    /// </summary>
    [Fact]
    public void DamageThatCostsNothingIsNotWorthAWord()
    {
        Player.Boot();
        SaveCoins(2);
        Player.Kill();
        Disk.Replace("comp.sav", "damaged"u8);

        Player.Boot();
        IsToldNothing();
        Assert.Equal(2, Wallet.CurrencyCoins);
    }

    private void SaveCoins(int coins)
    {
        Wallet.CurrencyCoins = coins;
        KestraneSaveFile.Instance.Save();
        Player.Wait(0.1f);
    }

    /// <summary>
    /// Two saves with different amounts let a test tell from the coins which copy was loaded. The
    /// game is killed before the files are touched, so it cannot write over the damage.
    /// </summary>
    private void PlayAndDamage(params string[] files)
    {
        Player.Boot();
        SaveCoins(1);
        SaveCoins(2);
        Player.Kill();
        DataFolder.List("backend/saves").ToList().ForEach(Disk.Delete);
        Array.ForEach(files, file => Disk.Replace(file, "damaged"u8));
    }

    private void IsToldOnce(LocalisationEnum text)
    {
        Player.WaitFor<GenericMessagePopup>();
        Picture("told");
        Assert.Contains(LocalisationManager.Instance.GetLocalisation(text), Player.Texts);
        Player.Click("OK");
        // A forced save after the message must not bring it up again.
        KestraneSaveFile.Instance.Save(force: true);
        IsToldNothing();
    }

    private void IsToldNothing()
    {
        Player.Wait(1f);
        Assert.IsNotType<GenericMessagePopup>(UIManager.Instance.TopPanel);
    }
}
