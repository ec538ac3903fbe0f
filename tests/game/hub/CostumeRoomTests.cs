namespace Tests;

public sealed class CostumeRoomTests : CrewTest
{
    private static CostumeRoom Costume => Hub.GetShipRoom<CostumeRoom>()!;

    private static string Curtain => Costume.Transform.Find("Body")!.GetComponent<Animator>()!.GetState("Curtain").Name;

    [Journey(EnglishOnly = true)]
    public void TryingOn()
    {
        Board(Save.HalfPlayed, () =>
        {
            CharacterManager.Instance.UnlockAllCharacters();
            RecordOf("Costume").CurrentLevel = 3;
        });
        Enter("Costume");
        Player.Click("Plinth");
        CostumeSelectionPopup wardrobe = Player.WaitFor<CostumeSelectionPopup>();
        Player.Wait(1.8f);
        Picture("worn");
        Assert.Equal("Common", Curtain);

        CharacterManager.CharacterData last = CharacterManager.Instance.Characters[^1];
        wardrobe.GetComponentInChildren<PageList>()!.GoTo(CharacterManager.Instance.Characters.Count - 1);
        Player.WaitUntil(() => Pilot.OutfitName == last.CurrentCostume);
        Player.Wait(1f);
        Picture("tried on");
        Assert.Equal($"{last.Rarity}", Curtain);

        Player.Press(Key.Escape);
        Player.WaitUntil(() => IsFree && Pilot.Transform.Parent == Costume.CharacterParent);
        Player.Wait(1.6f);
        Picture("stepped down");
        Assert.Equal(("Common", CharacterManager.Instance.CurrentCharacter.CurrentCostume), (Curtain, Pilot.OutfitName));
    }

    [Fact]
    public void TheMarkOfATaskIsHiddenWhileTheWardrobeIsOpen()
    {
        Board(Save.HalfPlayed, () =>
        {
            var herRescue = (QuestCompleteSpecificLevel)QuestManager.Instance.GetQuest("101")!;
            herRescue.Target!.PersistentData.LevelComplete = true;
            QuestSaveFile.Instance.CollectQuest(herRescue);
        });
        Enter("Costume");
        SceneObject mark = Costume.Character!.Transform.Find("Top/Marker")!.SceneObject;
        Assert.True(mark.ActiveInHierarchy);

        Player.Click("Plinth");
        Player.WaitFor<CostumeSelectionPopup>();
        Hub.ForceRefreshQuests();
        Assert.False(mark.ActiveInHierarchy);

        Player.Wait(1.5f);
        Player.Press(Key.Escape);
        WaitUntilFree();
        Assert.True(mark.ActiveInHierarchy);
    }

    [Fact]
    public void AStoryHearsOnceOfEachStepAndAHastyReturnKeepsHimOnThePlinth()
    {
        Board(Save.HalfPlayed);
        List<string> heard = [];
        var plinth = (CostumeRoomActivationButton)Enter("Costume").GetRoomObjectByID("CostumeButton")!;
        plinth.ActivationCallback = () => heard.Add($"up behind {UIManager.Instance.TopPanel!.GetType().Name}");
        plinth.DeactivationCallback = () => heard.Add("left");

        for (int visit = 0; visit < 2; visit++)
        {
            Player.Click("Plinth");
            Player.WaitFor<CostumeSelectionPopup>();
            Player.Wait(1.5f);
            Assert.Same(Costume.PlinthLocation, Pilot.Transform.Parent);
            Player.Click("Wear");
            WaitUntilFree();
        }

        Assert.Equal(["up behind CostumeSelectionPopup", "left"], heard);
    }
}
