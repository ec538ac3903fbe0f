/*
 * Fills a placeholder with a pickup once the level starts, unless the record is persistent and
 * fails the check against the player's progress. OnStart reads the number from the object's name
 * before the base class calls CreateReferencedObject, because that check needs it. AddCollectable
 * then picks the template by time of day, and InstantiateObject enrols the result in its coin
 * sets.
 */
using System.Globalization;

namespace Zimbler.Level;

/// <summary>
/// The placeholder of a pickup. One that is collected for good carries its number in its object's name, as in "Bean-3",
/// and stays empty once the level's progress has that bit set.
/// </summary>
public sealed class CollectableReference : ObjectReference
{
    /// <summary>The coin sets that the pickup belongs to.</summary>
    public PickupGroup?[] m_Groups = [];

    public override bool InstantiateOnRuntime => true;

    public int Index { get; private set; } = -1;

    /// <summary>Whether the real pickup is there, not only its look at the wrong time of day.</summary>
    public bool CollectableActive { get; private set; }

    public override CollectableDetails? GetObjectDetails(bool forceName) => Resolve<CollectableDetails>(forceName);

    public override void CreateReferencedObject()
    {
        if (!NamesRecord)
        {
            return;
        }

        if (Details is not CollectableDetails details)
        {
            Logger.Error($"Cannot find CollectableReference - {m_ReferencedTypeName} {Whereabouts}", this);
        }
        else if (m_ObjectInstance == null && (!details.IsPersistent || IsStillToCollect(details)))
        {
            AddCollectable(details);
        }
    }

    public void AddCollectable(CollectableDetails details)
    {
        // A boss record leaves the flag false and makes no object. Any other record that is off at
        // this time of day gets m_CollectedTemplate instead.
        CollectableActive = !details.m_Boss && (LevelHelpers.IsDay ? details.m_Day : details.m_Night);
        if (!details.m_Boss)
        {
            InstantiateObject(CollectableActive ? details.m_ObjectTemplate : details.m_CollectedTemplate);
        }
    }

    [Callable]
    public void ResetObject()
    {
        if (m_ObjectInstance != null)
        {
            m_ObjectInstance.SetActive(true);
        }
    }

    protected override void OnStart()
    {
        // "Bean-3" gives 3 and "Bean-x" gives 0, while a name without a dash leaves Index at -1.
        if (m_ReferencedTypeName.Split('_')[0].Length > 0 && SceneObject.Name.Split('-') is [_, string number, ..])
        {
            Index = int.TryParse(number, CultureInfo.InvariantCulture, out int index) ? index : 0;
        }

        base.OnStart();
    }

    protected override void InstantiateObject(SceneObject? template)
    {
        base.InstantiateObject(template);
        GroupablePickup? pickup = m_ObjectInstance == null ? null : m_ObjectInstance.GetComponent<GroupablePickup>();
        foreach (PickupGroup? group in m_Groups)
        {
            if (group != null && pickup != null)
            {
                group.RegisterPickup(pickup);
            }
        }
    }

    private bool IsStillToCollect(CollectableDetails details)
    {
        GeneratedTrackManager? track = GeneratedTrackManager.Instance;
        if (track == null)
        {
            Logger.Error("Generated Track Manager has no instance");
            return false;
        }

        if (track.CurrentLevelField == null && (GameController.Instance == null || !GameController.Instance.IsLevelTest))
        {
            Logger.Error("GeneratedTrackManager has no current level scene");
            return false;
        }

        bool Is(string prefix) => m_ReferencedTypeName.StartsWith(prefix, StringComparison.Ordinal);
        // With saved bits 5 (binary 101), Index 1 tests mask 2 and is missing, while Index 2 tests
        // mask 4 and is not. Null progress, possible in a level test, gives false.
        bool IsMissingFrom(long? collected) => collected is long bits && (bits & (1L << Index)) == 0;

        LevelField.LevelUserData? progress = track.CurrentLevelField?.PersistentData;
        if (Is("CurrencyC"))
        {
            // Index itself is shifted, so it holds the final bit position afterwards: number 2
            // with offset 10 becomes 12.
            Index += details.m_BitOffset;
            return IsMissingFrom(progress?.RawSecretRoutesCollected);
        }

        // The first two prefixes pass without consulting the progress. A persistent record whose
        // name fits no case stays empty.
        return Is("BlueCoin") || Is("CurrencyPremium")
            || (Is("CurrencyB") && IsMissingFrom(progress?.RawZimbleBeansCollected))
            || (m_ReferencedTypeName == "Character" && IsMissingFrom(progress?.RawCharactersCollected));
    }
}
