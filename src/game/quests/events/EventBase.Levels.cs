using System.Text.Json;

namespace Zimbler.Quests;

// The levels that an event offers. Unless it has its own, these are all that the player knows, in random order.
public abstract partial class EventBase
{
    /// <summary>The levels still to offer. A saved text that cannot be read is an empty list.</summary>
    public string[] EventLevelGuids
    {
        get
        {
            try
            {
                return JsonSerializer.Deserialize<EventLevelGuidsStruct>(UserData.EventLevelGuids).EventLevelGuids ?? [];
            }
            catch (JsonException)
            {
                return [];
            }
        }

        set => UserData.EventLevelGuids = JsonSerializer.Serialize(new EventLevelGuidsStruct(value));
    }

    /// <summary>The list is filled anew when it is used up; nothing if there is no level to offer even then.</summary>
    public LevelField? NextEventLevel
    {
        get
        {
            if (FirstListedLevel() is { } level)
            {
                return level;
            }

            PopuplateLevelList();
            return FirstListedLevel();
        }
    }

    /// <summary>The screen is fading into one of the event's own levels.</summary>
    public bool IsStartingLevel { get; protected set; }

    protected virtual IEnumerable<LevelField> OfferedLevels => LevelManager.Instance.GetCompletedLevels();

    public virtual void PopuplateLevelList()
    {
        string[] guids = [.. ShippedLevels().Select(level => level.Guid)];
        Chance.NewGenerator().Shuffle(guids);
        EventLevelGuids = guids;
    }

    /// <summary>Opens the map on the level's sector. Whichever level the player picks there counts for the event.</summary>
    public virtual void PlayGame(LevelField level)
    {
        PlanetMenuController.Instance.SetPlanetAndSector(level.Sector.Planet.Index, level.Sector.Index);
        UIManager.Instance.ClearStack();
        PlanetMenuController.Open(attemptSectorUnlock: false, PlanetMenuController.View.Sector);
        StrikeOff(level);
    }

    protected IEnumerable<LevelField> ShippedLevels() => OfferedLevels.Where(level => level.Meta is { IsShipped: true });

    protected void StrikeOff(LevelField level) => EventLevelGuids = [.. EventLevelGuids.Where(guid => guid != level.Guid)];

    /// <summary>Drops the entries before it that name no level any more.</summary>
    private LevelField? FirstListedLevel()
    {
        LevelField[] levels = [.. ShippedLevels()];
        EventLevelGuids = [.. EventLevelGuids.SkipWhile(guid => !levels.Any(level => level.Guid == guid))];
        return EventLevelGuids is [var first, ..] ? Array.Find(levels, level => level.Guid == first) : null;
    }

    private readonly record struct EventLevelGuidsStruct(string[]? EventLevelGuids);
}
