namespace Zimbler.Lifecycle;

// What the run has gathered stands along the screen's edge as small models. A strip is made of tiers, and a tier of anchors.
public sealed partial class LevelHUD
{
    private readonly List<Transform> m_InactiveAnchors = [];

    [Authored] private Transform[] m_DefaultCollectionParents = [];

    /// <summary>The tiers of a live event's levels.</summary>
    [Authored] private Transform[] m_CollectionParents = [];
    [Authored] private UIAudioSource m_StripSound = null!;

    private Transform[] m_CurrentCollectionTransforms = [];
    private int m_CurrentCollectionTier;
    private int m_CollectablesShown;

    /// <summary>The strip shows only what lies above this. It outlasts a death, and so the panel's time on the stack.</summary>
    private int m_BankedCollectables;

    private static InLevelCharacter? RescueCharacter => GeneratedTrackManager.Instance.CurrentLevelMeta?.RescueCharacter;

    private Transform CharacterAnchor => m_CurrentCollectionTransforms[0].Children[^1];

    public void ShowZimbleBeans(int collected) =>
        ShowCollectables(collected, Game.CurrentLevelField?.Sector.Planet.CurrencyBType?.OnScreenModelTemplate);

    public void ShowEventCurrency(int collected)
    {
        if (Game.EventLevel == EventID.C01)
        {
            ShowCollectables(collected, (EventManager.Find(EventID.C01) as C01Event)?.LevelHUDTemplate);
        }
    }

    /// <summary>Adds as many models as the run's total has grown by, while there is room.</summary>
    public void ShowCollectables(int total, SceneObject? template)
    {
        int before = m_CollectablesShown;
        while (template != null && m_CollectablesShown < total - m_BankedCollectables && TakeAnchor() is { } anchor)
        {
            StripModel.Place(template, anchor);
            m_CollectablesShown++;
        }

        if (m_CollectablesShown > before && Showing)
        {
            m_StripSound.Play();
        }
    }

    public void ShowCharacters(int collected)
    {
        if (collected > 0 && RescueCharacter?.OnScreenModelTemplate is { } template)
        {
            StripModel.Place(template, CharacterAnchor);
        }
    }

    /// <summary>All models hop away.</summary>
    public void HideCollectables()
    {
        foreach (StripModel model in m_CurrentCollectionTransforms.SelectMany(tier => tier.SceneObject.GetInterfacesInChildren<StripModel>(false)).ToList())
        {
            model.Leave();
        }
    }

    /// <summary>Empties the strip at once; it fills from its first tier again.</summary>
    public void DeactivateCollectables()
    {
        foreach (Transform tier in m_DefaultCollectionParents.Concat(m_CollectionParents))
        {
            foreach (Transform anchor in tier.Children)
            {
                anchor.SceneObject.SetActive(false);
                anchor.DestroyChildren();
            }
        }

        m_CollectablesShown = 0;
        OpenTier(0);
        if (RescueCharacter != null)
        {
            m_InactiveAnchors.Remove(CharacterAnchor);
        }
    }

    public void OnCheckpoint(int banked)
    {
        m_BankedCollectables = banked;
        HideCollectables();
        DeactivateCollectables();
    }

    public void ResetBankedCollectables() => m_BankedCollectables = 0;

    private void ChooseStrip()
    {
        m_CurrentCollectionTransforms = Game.EventLevel == EventID.None ? m_DefaultCollectionParents : m_CollectionParents;
        DeactivateCollectables();
    }

    private void OpenTier(int tier)
    {
        m_CurrentCollectionTier = tier;
        m_InactiveAnchors.Clear();
        m_InactiveAnchors.AddRange(m_CurrentCollectionTransforms[tier].Children);
    }

    /// <summary>Any free anchor of the lowest tier that has one.</summary>
    private Transform? TakeAnchor()
    {
        if (m_InactiveAnchors.Count == 0)
        {
            if (m_CurrentCollectionTier == m_CurrentCollectionTransforms.Length - 1)
            {
                return null;
            }

            OpenTier(m_CurrentCollectionTier + 1);
        }

        Transform anchor = m_InactiveAnchors[Chance.Range(0, m_InactiveAnchors.Count)];
        m_InactiveAnchors.Remove(anchor);
        return anchor;
    }
}
