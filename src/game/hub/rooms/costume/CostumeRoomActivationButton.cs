namespace Zimbler.Hub;

/// <summary>The plinth: a click on it opens the wardrobe.</summary>
public sealed class CostumeRoomActivationButton : InRoomObject
{
    [Authored] private CostumeRoom m_CostumeRoom = null!;

    private Action? m_ActivationCallback;
    private Action? m_DeactivationCallback;

    /// <summary>Runs once, when the plinth is up.</summary>
    public Action? ActivationCallback { set => m_ActivationCallback = value; }

    /// <summary>Runs once, when the wardrobe has been left.</summary>
    public Action? DeactivationCallback { set => m_DeactivationCallback = value; }

    public override void ShipClick()
    {
        base.ShipClick();
        m_CostumeRoom.ActivateRoom(RunActivationCallback, RunDeactivationCallback);
    }

    public void RunActivationCallback() => OneShot.Run(ref m_ActivationCallback);

    public void RunDeactivationCallback() => OneShot.Run(ref m_DeactivationCallback);
}
