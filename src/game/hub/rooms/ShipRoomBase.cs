namespace Zimbler.Hub;

/// <summary>A room of the ship: its data, its saved record, how it is shown, who lives in it and the beans that it holds.</summary>
public abstract partial class ShipRoomBase : Component
{
    /// <summary>The distance from which the camera sees a whole room.</summary>
    public const float m_FocusOnRoomZoom = 25f;

    private const string FadeBool = "Visible";

    [Authored] private SceneObject? m_FadeCanvasTemplate;
    [Authored] private InspectorLocalisation m_RoomName;
    [Authored] private SceneObject? m_NamePlate;
    [Authored] private RoomID m_ID = null!;
    [Authored] private float m_FocusYOffset;
    [Authored] private CurrencyBType? m_RoomCurrency;
    [Authored] private ShipHubController.ShipCharacters m_CharacterID;
    [Authored] private ShipHubController.RoomOffsets m_InitialCharacterOffset;
    [Authored] private ShipHubController.CharacterFacing m_InitialCharacterFacing;
    [Authored] private Transform m_CharacterParent = null!;
    [Authored] private AudioSource? m_roomAudioSource;
    [Authored] private bool m_IsEventRoom;

    private ShipRoomData? m_RoomData;
    private RoomLevelData[] m_LevelData = [];
    private ShipRoomUserData? m_UserData;
    private InRoomObject? m_FoundLast;

    /// <summary>Hidden is dimmed, because another room is the focused one.</summary>
    public enum eRoomState { ShipView, Hidden, Focused }

    public RoomID ID => m_ID;

    public string RoomName => m_RoomName.LocalisedText;

    public CurrencyBType? RoomCurrency => m_RoomCurrency;

    public Transform CharacterParent => m_CharacterParent;

    public RoomCharacter? Character { get; private set; }

    public Animator? FadePanelAnimator { get; private set; }

    public bool IsEventRoom { get => m_IsEventRoom; protected set => m_IsEventRoom = value; }

    public eRoomState CurrentRoomState { get; private set; }

    public bool Focused { get; private set; }

    public bool Unlocked => m_UserData is { Unlocked: true };

    public int CurrentLevel => (m_UserData?.CurrentLevel ?? 0) + (m_IsRewardToBeChosen ? 1 : 0);

    public int MaxLevel => m_LevelData.Length;

    protected static ShipHubController Hub => ShipHubController.Instance;

    protected BoxCollider? RoomCollider { get; private set; }

    /// <summary>The upgrade from this level to the next.</summary>
    public RoomLevelData? GetLevelData(int level) => level >= 0 && level < MaxLevel ? m_LevelData[level] : null;

    /// <summary>Runs once, also on a room that is switched off: there it can start no routine, and its animators take nothing.</summary>
    public virtual void Initialize(bool lShouldStartUnlocked)
    {
        FadePanelAnimator = m_FadeCanvasTemplate?.Copy(m_CharacterParent).GetComponent<Animator>();
        RoomCollider = GetComponent<BoxCollider>();
        m_RoomData = ShipRoomDataManager.Instance.GetRoomByID(m_ID);
        if (m_RoomData == null)
        {
            Logger.Error("[ShipRoomBase] No data with ID.");
            return;
        }

        m_LevelData = m_RoomData.LevelData;
        m_UserData = GameProgress.Instance.GetShipRoomUserData(m_ID);
        InitialiseUnlock(lShouldStartUnlocked || Unlocked);
        m_UserData.CurrentLevel = Maths.Clamp(CurrentLevel, 0, MaxLevel);
        InitialiseUpgradeMachine();
        ActivateRoomObjects();
        InitialiseCharacter();
    }

    public override string ToString() => m_ID?.ID ?? "(Missing Name)";

    [Callable]
    public void ShipClick() => Hub.PopToRoom(this);

    public void SetRoomState(eRoomState state)
    {
        (eRoomState previous, CurrentRoomState) = (CurrentRoomState, state);
        switch (state)
        {
            case eRoomState.ShipView: OnShipView(previous); break;
            case eRoomState.Hidden: OnHiddenView(previous); break;
            case eRoomState.Focused: OnFocusedView(previous); break;
        }
    }

    /// <summary>A negative time goes by the distance, and a zoom of 0 shows the whole room.</summary>
    public void FocusOnRoom(
        float lFocusTime, float lFocusZoom, bool lUseZoomCurve, bool lSelectRoom, ShipHubController.RoomOffsets lFocusOffset, Action? lPostZoomCallback) =>
        FocusOnRoom(Hub.ZoomSpeedMultiplier, lFocusTime, lFocusZoom, lUseZoomCurve, lSelectRoom, lFocusOffset, lPostZoomCallback);

    public void FocusOnRoom(
        float lZoomMultiplier, float lFocusTime, float lFocusZoom, bool lUseZoomCurve, bool lSelectRoom,
        ShipHubController.RoomOffsets lFocusOffset, Action? lPostZoomCallback)
    {
        if (lSelectRoom)
        {
            Hub.SelectRoom(this);
        }
        else
        {
            Hub.ShowAllRooms();
        }

        Vector3 place = Transform.Position;
        var target = new Vector3(-Hub.GetRoomOffset(place.X, lFocusOffset), place.Y + m_FocusYOffset, lFocusZoom > 0f ? -lFocusZoom : -m_FocusOnRoomZoom);
        Hub.MoveCameraTo(target, lFocusTime, lUseZoomCurve, lPostZoomCallback, lZoomMultiplier);
    }

    /// <summary>One that has to be there now.</summary>
    public InRoomObject? GetRoomObjectByID(string id)
    {
        InRoomObject? found = FindShownObject(id);
        if (found == null)
        {
            Logger.Error($"unable to find an object with ID {id} in room {m_RoomName.Key}");
        }

        return found;
    }

    /// <summary>Among the objects that show: those of the placeholder, while that stands in for the room.</summary>
    public InRoomObject? FindShownObject(string id)
    {
        // An arrow asks in every frame, and the answer seldom changes.
        SceneObject place = LockedRoomObject ?? SceneObject;
        if (m_FoundLast != null && m_FoundLast.ObjectID == id && m_FoundLast.SceneObject.ActiveInHierarchy && m_FoundLast.Transform.IsChildOf(place.Transform))
        {
            return m_FoundLast;
        }

        using var scratch = Scratch<InRoomObject>.Borrow(out List<InRoomObject> things);
        place.GetComponentsInChildren(things);
        InRoomObject? found = null;
        foreach (InRoomObject thing in things)
        {
            found = thing.SceneObject.ActiveInHierarchy && thing.ObjectID == id ? thing : found;
        }

        return m_FoundLast = found;
    }

    /// <summary>Switches on what belongs to the room's level, and the rest off.</summary>
    public void ActivateRoomObjects()
    {
        foreach (InRoomObject thing in All<InRoomObject>())
        {
            thing.SceneObject.SetActive(thing.BelongsTo(CurrentLevel) && (thing is not UpgradeMachine || CurrentLevel < MaxLevel));
        }
    }

    public void SetActivationOfRoomObjects() => ActivateRoomObjects();

    protected virtual void OnShipView(eRoomState previous) => Show(dimmed: false, focused: false);

    protected virtual void OnFocusedView(eRoomState previous)
    {
        Show(dimmed: false, focused: true);
        if (m_roomAudioSource == null)
        {
            Logger.Warning("No AudioSource for this room");
        }
        else if (m_roomAudioSource is { IsPlaying: false, IsActiveAndEnabled: true })
        {
            m_roomAudioSource.Play();
        }
    }

    protected virtual void OnHiddenView(eRoomState previous)
    {
        Show(dimmed: true, focused: false);
        m_roomAudioSource?.Stop();
    }

    /// <summary>Every component of a kind in the room, switched on or not.</summary>
    protected List<T> All<T>()
        where T : Component
    {
        List<T> found = [];
        GetComponentsInChildren(found, includeInactive: true);
        return found;
    }

    private void Show(bool dimmed, bool focused)
    {
        FadePanelAnimator?.SetBool(FadeBool, dimmed);
        Focused = focused;

        // It hangs right below the room above, and would pass for that room's name.
        m_NamePlate?.SetActive(!dimmed);

        // The collider covers the room's front: without it, clicks reach what is inside.
        RoomCollider?.Enabled = !focused;
    }
}
