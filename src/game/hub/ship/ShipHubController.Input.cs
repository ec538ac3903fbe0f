namespace Zimbler.Hub;

// Clicks into the ship, and the panel that lies over it.
public sealed partial class ShipHubController
{
    private const float RayLength = 1000f;

    private readonly HashSet<string> m_SeenNotificationTaskIds = [];

    private InRoomObject? m_ObjectToInteractWith;
    private bool m_PreventTouchInput;
    private ShipHUD? m_ShipHUD;

    /// <summary>Who owns the player's input.</summary>
    public enum StatesController { Ship, Settings, Planet }

    public StatesController CurrentStatesController { get; set; } = StatesController.Planet;

    /// <summary>The panel hands itself over when it is pushed, and takes itself back when it is popped.</summary>
    public ShipHUD? ShipHUD { get => m_ShipHUD != null ? m_ShipHUD : null; set => m_ShipHUD = value; }

    public bool SatelliteHidden { get; set; }

    public bool TakesClicks => IsOnScreen && !m_PreventTouchInput;

    /// <summary>The player has the ship before him, with no popup over it and the camera on no errand.</summary>
    public bool IsQuiet => IsOnScreen && !m_TouchControls.IsInTransition && UIManager.Instance.TopPanel is ShipHUD;

    /// <summary>Quiet, and uncovered: what happens now is seen.</summary>
    public bool IsInView => IsQuiet && InitialLoadingScreen.Instance == null && !UIManager.Instance.IsFading;

    /// <summary>In view, and all his: no scene of the story or of a task holds clicks, camera or strip.</summary>
    public bool IsIdle => IsInView && TakesClicks && m_TouchControls.AllowCameraMovement && ShipHUD is { Strip.TakesClicks: true };

    /// <summary>False behind a level's summary, and for good when the game goes straight down into a level.</summary>
    public bool IsShown { get; private set; }

    public void PreventTouchInput() => m_PreventTouchInput = true;

    public void AllowTouchInput() => m_PreventTouchInput = false;

    public void SetObjectToInteractWith(InRoomObject? only) => m_ObjectToInteractWith = only;

    public void InteractWithAllObjects() => m_ObjectToInteractWith = null;

    /// <summary>False while another thing alone answers a click.</summary>
    public bool Answers(SceneObject thing) => m_ObjectToInteractWith == null || m_ObjectToInteractWith.SceneObject == thing;

    /// <summary>Takes camera, clicks and HUD from the player. The end of any camera move gives them back.</summary>
    public void PreventAllInput()
    {
        PreventCameraMovement();
        PreventTouchInput();
        PreventShipHUDInput();
    }

    public void AllowAllInput()
    {
        AllowCameraMovement();
        AllowTouchInput();
        AllowShipHUDInput();
    }

    /// <summary>The hub comes onto the screen. Its graph decides whether as ship or as map.</summary>
    public void StartShipHUD()
    {
        if (ZimblerGame.AskedLevel is { } level)
        {
            StartRoutine(StraightDown.Into(level));
            return;
        }

        IsShown = true;
        m_ShipCamera.SceneObject.SetActive(GameController.Instance.PlayerOnShip);
        m_Listener.SetActive(true);
        UpdateShipHUD();
        UIManager.Instance.Push<WipeTransition>();
    }

    /// <summary>Gives the player the ship: its camera, its panel and the input, with the cockpit in view.</summary>
    public void ShowShip()
    {
        GameController.Instance.PlayerOnShip = true;
        CurrentStatesController = StatesController.Ship;
        UIManager.Instance.ClearStack();
        UIManager.Instance.Push<ShipHUD>();
        AllowTouchInput();
        m_ShipCamera.SceneObject.SetActive(true);
        ReturnToCockpit();
    }

    /// <summary>At once, and with the map on its machine.</summary>
    public void ReturnToCockpit()
    {
        CockpitRoom? cockpit = GetShipRoom<CockpitRoom>();
        cockpit?.FocusOnRoom(0f, 0f, true, true, RoomOffsets.Centre, null);
        UpdateShipHUD();
        cockpit?.ShowMapScreen();
    }

    /// <summary>Brings the signs of the rooms up to date. The panel follows the wallet by itself.</summary>
    public void UpdateShipHUD()
    {
        foreach (ShipRoomBase room in Rooms)
        {
            (room as CurrencyRoom)?.UpdateShownCurrency();
            (room as CockpitRoom)?.UpdateCurrencies();
        }
    }

    public void ForceRefreshQuests()
    {
        m_ShipCharacters.FindAll(character => character != null).ForEach(character => character.RefreshQuestState());
        ShipHUD?.RefreshTaskIcons();
    }

    public void HideShipHUD(ShipTaskIcons.VisibilityChanger reason) => ShipHUD?.HideHUD(reason);

    public void ShowShipHUD(ShipTaskIcons.VisibilityChanger reason) => ShipHUD?.ShowHUD(reason);

    public void PreventShipHUDInput() => ShipHUD?.DisableButtons();

    public void AllowShipHUDInput() => ShipHUD?.EnableButtons();

    public void CreateFixedShopButton() => ShipHUD?.CreateFixedShopButton();

    public void WaitForShipHUD(Action? callback)
    {
        StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            while (UIManager.Instance.TopPanel is not Hub.ShipHUD)
            {
                yield return Wait.NextFrame;
            }

            callback?.Invoke();
        }
    }

    public void OpenShopPopup()
    {
        UIManager.Instance.Push<ShopMain>();
        if (GetShipRoom<ShopRoom>() is { Unlocked: true } shop)
        {
            PopToRoom(shop);
        }
    }

    public void GoToCockpitRoom() => PopToRoom(GetShipRoom<CockpitRoom>());

    /// <summary>The strip leaves this extra task out for the rest of the visit.</summary>
    public void CollectTask(string id) => m_SeenNotificationTaskIds.Add(id);

    /// <summary>For a task that is due anew within one visit.</summary>
    public void OfferTaskAgain(string id)
    {
        m_SeenNotificationTaskIds.Remove(id);
        ForceRefreshQuests();
    }

    public bool HasTaskBeenCollected(string id) => m_SeenNotificationTaskIds.Contains(id);

    private void OnClick(ITouch touch)
    {
        // A task that is being collected is about to take the camera, and a machine would wait for its own move in vain.
        if (!TakesClicks || ShipHUD is { Strip.IsCollecting: true } || m_TouchControls.HasPanned(touch))
        {
            return;
        }

        Ray ray = m_ShipCamera.ScreenPointToRay(touch.position);
        if (Physics.Raycast(ray.Origin, ray.Direction, RayLength, m_InnerLayer | m_OuterLayer, out CastHit hit)
            && Answers(hit.Collider.SceneObject))
        {
            hit.Collider.SceneObject.SendMessage(nameof(InRoomObject.ShipClick));
        }
    }
}
