namespace Zimbler.Hub;

/// <summary>Anything in a room that answers a click, or that comes and goes with the room's level.</summary>
public class InRoomObject : Component
{
    [Authored] private string m_ObjectID = "";
    [Authored, GteInt(0)] private int m_UnlockLevel;
    [Authored] private bool m_KeepInFutureUpgrades;
    private Action? m_ShipClickCallback;
    private Action? m_ActionCompleteCallback;

    public string ObjectID => m_ObjectID;

    public int UnlockLevel { get => m_UnlockLevel; set => m_UnlockLevel = value; }

    public bool KeepInFutureUpgrades => m_KeepInFutureUpgrades;

    /// <summary>Runs once, at the next click.</summary>
    public Action? ShipClickCallback { set => m_ShipClickCallback = value; }

    /// <summary>Runs once, when what a click began is over.</summary>
    public Action? ActionCompleteCallback { get => m_ActionCompleteCallback; set => m_ActionCompleteCallback = value; }

    public bool BelongsTo(int roomLevel) => m_KeepInFutureUpgrades ? roomLevel >= m_UnlockLevel : roomLevel == m_UnlockLevel;

    [Callable]
    public virtual void ShipClick() => OneShot.Run(ref m_ShipClickCallback);

    public void RunActionCompleteCallback() => OneShot.Run(ref m_ActionCompleteCallback);

    [Callable]
    public void ActivateObject() => SceneObject.SetActive(true);

    [Callable]
    public void DeactivateObject() => SceneObject.SetActive(false);
}
