namespace Tests;

public sealed class FurnitureTests : ShipTest
{
    [Fact]
    public void EveryRoomHumsAndHasAToyThatCanBeReachedAndIsHeard()
    {
        Board(Save.Finished, () => Hub.Rooms.ToList().ForEach(room => RecordOf(room.ID.ID).CurrentLevel = room.MaxLevel));
        Player.FramesPerSecond = 20f;

        // While he visits, he stands before the pilot's seat.
        Hub.ToggleCharacter(ShipHubController.ShipCharacters.Mystery, false);
        HashSet<string> ambiences = [];
        foreach (ShipRoomBase room in Hub.Rooms)
        {
            List<InteractableShipObject> toys = [];
            Enter(room.ID.ID).GetComponentsInChildren(toys);
            Assert.Contains(Audio.Voices.ToArray(), voice => voice.Loops && voice.Clip.Path.StartsWith("ship/rooms/") && ambiences.Add(voice.Clip.Path));
            Assert.NotEmpty(toys);
            foreach (InteractableShipObject toy in toys)
            {
                Player.Click(toy);
                Assert.True(toy.GetComponentInChildren<AudioSource>()!.IsPlaying, $"{room}/{toy.Name}");
            }
        }
    }

    [Fact]
    public void TheBeansOfTheWholeGameBuyEveryUpgradeAtItsHopper()
    {
        Board(Save.Finished, () => MarkPlayed(LevelManager.Instance.Levels.Count()));
        Player.FramesPerSecond = 20f;
        ShipRoomBase[] growing = [.. Hub.Rooms.Where(room => room.MaxLevel > 0)];
        Assert.Equal(7, growing.Length);
        HashSet<string> offers = [];
        foreach (ShipRoomBase room in growing)
        {
            Enter(room.ID.ID);
            for (int level = 1; level <= 3; level++)
            {
                Player.Click(room.GetRoomObjectByID("UpgradeMachine")!);
                Player.WaitFor<RoomUpgradePopup>();
                Assert.True(offers.Add(room.GetLevelData(level - 1)!.UpgradeText), $"{room} repeats an offer at level {level}.");
                Player.Click("Build");
                TakeReward();
                Assert.Equal((room, level), (Hub.SelectedRoom, room.CurrentLevel));
            }
        }
    }

    [Theory]
    [InlineData("Canteen", "Consumable1", "CoinMultiplier")]
    [InlineData("Canteen", "Consumable2", "SpeedBoost")]
    [InlineData("AbilityRoom2", "AbilityActivator", "MultiTarget")]
    public void AMachineSwitchesItsOwnBoostOn(string room, string machine, string boost)
    {
        BoostBase Boost() => BoostManager.Instance.GetBoost(BoostIDTable.BoostID(boost))!;
        Board(Save.Finished, () => Boost().IncreaseBoostQuantity(1));
        Player.Click(Enter(room).GetRoomObjectByID(machine)!);
        Player.Click("Activate");
        Player.Wait(5f);
        Assert.Equal((true, true, Room(room)), (Boost().BoostActive, IsFree, Hub.ShipZimbler!.CurrentRoom));
    }

    [Fact]
    public void EverybodyAboardCanBeReachedAnswersAndGivesTheShipBack()
    {
        Board(Save.Finished, () => Hub.Rooms.ToList().ForEach(room => RecordOf(room.ID.ID).CurrentLevel = room.MaxLevel));
        Player.FramesPerSecond = 20f;
        Hub.ToggleCharacter(ShipHubController.ShipCharacters.Mystery, true);
        Assert.Equal(11, Hub.Characters.Count);
        foreach (ShipCharacter figure in Hub.Characters)
        {
            Enter(figure.CurrentRoom!.ID.ID);
            Player.Click(figure);
            Player.WaitFor<NarrativePopup>();
            for (int clicks = 0; !IsFree; clicks++)
            {
                Assert.True(clicks < 60, $"{figure.ID} keeps the ship, under {UIManager.Instance.TopPanel}.");
                Player.Press(Key.Escape);
                Player.Wait(0.6f);
            }

            Assert.NotEqual(ShipHubController.CameraState.CharacterView, Hub.CurrentCameraState);
        }
    }

    [Fact]
    public void AClickOnARoomsSignReachesNothingInTheRoomAbove()
    {
        Board(Save.Finished);
        foreach (ShipRoomBase room in Hub.Rooms)
        {
            Transform sign = Enter(room.ID.ID).Transform.Find("Body/Sign")!;
            foreach (float x in new[] { -2.4f, -0.8f, 0.8f, 2.4f })
            {
                Vector2 place = Hub.ShipCamera.WorldToScreen(sign.Position + new Vector3(x, 0.3f, 0f)).AsVector2() / Screen.SafeArea.Size;
                Player.ClickAt(place.X, place.Y);
                Player.Wait(0.2f);
                Assert.Equal((true, room), (IsFree, Hub.SelectedRoom));
            }
        }
    }

    [Theory]
    [InlineData(1, 7)]
    [InlineData(3, 0)]
    public void TheBeanInAHoppersFunnelGoesWhenTheHopperDoes(int level, int lodgers)
    {
        Board(Save.Finished, () => Hub.Rooms.ToList().ForEach(room => RecordOf(room.ID.ID).CurrentLevel = Math.Min(level, room.MaxLevel)));
        List<RoomBean> beans = [];
        Hub.GetComponentsInChildren(beans);

        Assert.Equal(lodgers, beans.Count);
    }

    [Fact]
    public void NoBeanHopsInFrontOfAPriceOrAButton()
    {
        Board(Save.Finished);
        Player.FramesPerSecond = 20f;
        foreach (ShipRoomBase room in Hub.Rooms)
        {
            Enter(room.ID.ID);
            for (int level = 0; level <= room.MaxLevel; level++)
            {
                RecordOf(room.ID.ID).CurrentLevel = level;
                room.ActivateRoomObjects();
                Player.Wait(1.2f);
                for (int frame = 0; frame < 40; frame++)
                {
                    Step();
                    Assert.Empty(HiddenByABean(room));
                }
            }
        }
    }

    [Fact]
    public void VaultAndCockpitFollowTheWalletWhereverItChanges()
    {
        Board(Save.Finished);
        Transform vault = Enter("Vault").Transform;
        foreach ((int coins, string heap) in new[] { (499, "From 0"), (500, "From 500"), (12000, "From 10000"), (2000, "From 2000") })
        {
            Wallet.CurrencyCoins = Wallet.CurrencyGems = coins;
            Player.Wait(2f);
            Assert.Equal($"{coins}", Hub.GetShipRoom<CockpitRoom>()!.NavigationMachineLocation.Find("Counters/Gems/Number")!.GetComponent<Label>()!.Text);
            Assert.Equal($"{coins}", vault.Find("Body/Counter")!.GetComponentInChildren<Label>()!.Text);
            Assert.Equal(heap, Assert.Single(vault.Find("Body/Heap")!.Children.ToArray(), tier => tier.SceneObject.ActiveSelf).Name);
        }
    }

    private static IEnumerable<string> HiddenByABean(ShipRoomBase room)
    {
        List<HoppingBean> beans = [];
        List<CanvasImage> images = [];
        room.GetComponentsInChildren(beans);
        room.GetComponentsInChildren(images);
        foreach (CanvasImage button in images.Where(image => image.Sprite?.Name is "button" or "button_off"))
        {
            Transform board = button.GetComponentInParent<Canvas>()!.Transform;
            Rect area = Canvas.PixelsOf(button.Transform);
            Rect seen = Seen(board.TransformPoint(new Vector3(area.Min, 0f)), board.TransformPoint(new Vector3(area.Max, 0f)));
            foreach (Bounds bean in beans.Select(bean => bean.GetComponent<Renderer>()!.Bounds).Where(bean => bean.Min.Z < board.Position.Z))
            {
                if (seen.Intersection(Seen(bean.Min with { Z = bean.Centre.Z }, bean.Max with { Z = bean.Centre.Z })) is { Width: > 2f, Height: > 2f } hidden)
                {
                    yield return $"{hidden.Height:0} pixels of {button.SceneObject.Path}";
                }
            }
        }

        static Rect Seen(Vector3 low, Vector3 high) =>
            Rect.FromMinMax(Hub.ShipCamera.WorldToScreen(low).AsVector2(), Hub.ShipCamera.WorldToScreen(high).AsVector2());
    }
}
