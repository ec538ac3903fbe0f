namespace Zimbler.Flow.Units;

/// <summary>What the units reach for. Nothing is kept: every entry looks its target up anew.</summary>
internal static class Stage
{
    public static ShipHubController Ship => ShipHubController.Instance;

    public static PlanetMenuController Map => PlanetMenuController.Instance;

    public static UIManager Panels => UIManager.Instance;

    /// <summary>For the units that may also run where a singleton is missing: they say so, and go on.</summary>
    public static bool Finds<T>(this Unit unit)
        where T : SceneSingleton<T>
    {
        if (SceneSingleton<T>.Instance == null)
        {
            Logger.Error($"[{unit.GetType().Name}] Unable to find instance of {typeof(T).Name}.");
        }

        return SceneSingleton<T>.Instance != null;
    }

    /// <summary>Nothing if the input is empty, or the room is missing or of another kind.</summary>
    public static T? Find<T>(this ValueInput<RoomID?> room)
        where T : ShipRoomBase => room.Value is { } id ? Ship.GetShipRoomByID(id) as T : null;

    /// <summary>Nothing unless the story task is on offer and not yet collected.</summary>
    public static Quest? FindTask(this ValueInput<QuestID?> task) =>
        QuestManager.Instance.GetActiveStoryQuests().FirstOrDefault(quest => quest.GetQuestIDObject == task.Value);

    /// <summary>The hub comes up under a wipe, which is to uncover whichever screen the graph chooses.</summary>
    public static void ChangeScreen(Action change)
    {
        bool wiping = Panels.TopPanel is WipeTransition;
        change();
        if (wiping)
        {
            Panels.Push<WipeTransition>();
        }
    }

    /// <summary>Starts something that calls back. If there is nothing to start it on, the graph goes on at once.</summary>
    public static void With<T>(T? target, Action goOn, Action<T> begin)
        where T : class
    {
        if (target == null)
        {
            goOn();
        }
        else
        {
            begin(target);
        }
    }

    /// <summary>Logs that a unit was given nothing to work on, and passes the value through.</summary>
    public static T? Needs<T>(this Unit unit, T? value, string problem)
        where T : class
    {
        if (value == null)
        {
            Logger.Error($"[{unit.GetType().Name}] {problem}");
        }

        return value;
    }
}
