namespace Tests;

// Aboard: he follows the markers, and then goes to the scanner.
public partial class PlayThrough
{
    /// <summary>What he does only once, such as a day's shopping.</summary>
    private readonly HashSet<string> m_Done = [];

    private static CharacterManager.CharacterData Worn => CharacterManager.Instance.CurrentCharacter;

    /// <summary>The rarest that he owns and that can still grow.</summary>
    private static CharacterManager.CharacterData Favourite => CharacterManager.Instance.Characters.Where(outfit => outfit.Unlocked)
        .MaxBy(outfit => (!outfit.ReachedMaxLevel, outfit.RarityData.GetLevelData(0).ScoreValue, outfit == Worn))!;

    private static bool CanLevelUp => Favourite.ReadyToLevelUp && Wallet.CurrencyCoins >= Favourite.UpgradeCost;

    private static bool HasAToken => ExtraTaskIcons.HasReplicatorTokens(out _);

    private string Today => $"{Clock.UtcNow.DayOfYear}";

    /// <summary>He keeps enough for a boost or two, and saves up for his outfit once its bar is half full.</summary>
    private static bool CanSpare(int coins) => Wallet.CurrencyCoins - coins >= Math.Max(200, Favourite.CurrentLevelProgress > 0.5f ? Favourite.UpgradeCost : 0);

    private bool StepAboard()
    {
        m_Book.Pastime = Pastime.Errands;
        if (Hub.ShipHUD!.Strip.ShownIcons.FirstOrDefault(IsWorthAClick) is { Data: { } data } task)
        {
            Note(data is Quest_TaskShortcutData ? "collects a task" : "hears a guest's news", data.Identifier);
            m_Done.Add(data.Identifier);
            Player.Click(task);
        }
        else if (Errands().FirstOrDefault(errand => errand.Thing != null && !m_Done.Contains(errand.Once ?? "")) is { } errand)
        {
            if (StepTo(errand.Thing!))
            {
                Note(errand.Deed, errand.Thing!.GetComponentInParent<ShipRoomBase>()?.ID.ID);
                m_Done.Add(errand.Once ?? errand.Deed);
            }
        }
        else if (NextLevel != null)
        {
            m_Book.Pastime = Pastime.Map;
            StepTo(ThingIn("Cockpit", "NavigationMachine")!);
        }
        else
        {
            return false;
        }

        return true;
    }

    /// <summary>A guest's icon calls at every visit, and always says the same. A task may call again, if a scene has come before his click.</summary>
    private bool IsWorthAClick(TaskShortcutIcon icon) =>
        icon.State == TaskShortcutIcon.eState.RewardAvailable && (icon.Data is Quest_TaskShortcutData || !m_Done.Contains(icon.Data!.Identifier));

    private IEnumerable<Errand> Errands()
    {
        foreach (ShipCharacter figure in Hub.Characters.Where(figure => figure.SceneObject.ActiveInHierarchy && QuestManager.Instance.CharacterHasQuest(figure.ID)))
        {
            yield return new("hears of a task", figure);
        }

        foreach (ShipRoomBase room in Hub.Rooms.Where(room => room is { Unlocked: true, AffordUpgrade: true }))
        {
            yield return new("upgrades a room", room.GetRoomObjectByID("UpgradeMachine"));
        }

        foreach (EventBase guest in EventManager.Instance.CurrentEvents)
        {
            yield return new("takes a guest's prize", guest.CurrentTierIsFull ? ThingIn($"{guest.ID}EventRoom", "GiveReward") : null);
        }

        yield return new("visits the shop", ThingIn("Shop", "ShopMachine"), $"shop {Today}");
        yield return new("spins the wheel", HasAToken ? ThingIn("Replicator", "ReplicatorMachine") : null);
        yield return new("visits the wardrobe", Favourite != Worn || CanLevelUp ? ThingIn("Costume", "CostumeButton") : null);
        yield return new("opens the satellite", Hub.GetComponentInChildren<Satellite>(), $"satellite {Today}");
        yield return new("visits the cinema", ThingIn("Cinema", "CinemaScreen"), "cinema");
        yield return new("chases the King", ThingIn("C01EventRoom", "LevelSelect"), $"chase {m_News.Count / 5}");

        // The boosts that a task or a mission asks for.
        IEnumerable<Quest> asked = [.. QuestManager.Instance.GetActiveStoryQuests(), .. NextLevel is { } next ? QuestManager.Instance.GetCurrentQuestsForSector(next.Sector) : []];
        foreach (BoostBase boost in asked.OfType<QuestUseConsumable>().Where(quest => !quest.IsComplete).Select(quest => quest.Boost!))
        {
            yield return new("takes a boost", boost.BoostActive ? null : StandOf(boost), FetchingOf(boost));
        }
    }

    /// <summary>Names the errand for the coming run.</summary>
    private string FetchingOf(BoostBase boost) => $"{boost.BoostID.ID} {m_Runs}";

    private static InRoomObject? StandOf(BoostBase boost) => boost.BoostID.ID switch
    {
        "Magnet" => ThingIn("Canteen", "Consumable0"),
        "CoinMultiplier" => ThingIn("Canteen", "Consumable1"),
        "SpeedBoost" => ThingIn("Canteen", "Consumable2"),
        "Shield" => ThingIn("AbilityRoom1", "AbilityActivator"),
        _ => ThingIn("AbilityRoom2", "AbilityActivator"),
    };

    private static InRoomObject? ThingIn(string room, string id) => Hub.GetShipRoomByID(room) is { Unlocked: true } open ? open.GetRoomObjectByID(id) : null;

    /// <summary>Zooms out, drags, enters the thing's room or, at last, clicks it and answers true.</summary>
    private bool StepTo(Component thing)
    {
        ShipRoomBase? room = thing is Satellite ? null : thing.GetComponentInParent<ShipRoomBase>();
        bool isThere = room == null || (room.Focused && Hub.SelectedRoom == room);
        Component aim = isThere ? thing : room!;
        Vector2 place = Hub.ShipCamera.WorldToScreen(aim.GetComponentInChildren<Collider>()!.Bounds.Centre).AsVector2() / Screen.SafeArea.Size;
        m_Book.Write($"    to {aim.Name} {Player.WhyNot(aim)}");
        if (Player.CanClick(aim))
        {
            Player.Click(aim);
            return isThere;
        }

        if (room is CockpitRoom && !isThere)
        {
            Player.Click("To Cockpit");
        }
        else if (Hub.SelectedRoom is { Focused: true })
        {
            Player.Scroll(-8f);
        }
        else
        {
            // A flick carries the ship more than twice as far as the pointer goes.
            Vector2 by = Vector2.Clamp((new Vector2(0.5f) - place) * 0.45f, new Vector2(-0.6f), new Vector2(0.6f));
            Player.Drag(new Vector2(0.5f, 0.55f) - (by / 2), by);
        }

        // The camera glides on for a while, and he clicks as soon as he can.
        for (Vector3 before = Vector3.Zero; Vector3.Distance(before, Eye) > 0.3f && !Player.CanClick(aim); Player.Wait(1f / FramesBetweenLevels))
        {
            before = Eye;
        }

        return false;
    }

    /// <param name="Thing">What he clicks for it; null while it is not on offer.</param>
    /// <param name="Once">He does it only once for each of these.</param>
    private sealed record Errand(string Deed, Component? Thing, string? Once = null);
}
