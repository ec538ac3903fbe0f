namespace Zimbler.Player;

/// <summary>Lets a collider stand for another object: shots, contacts and triggers are passed on to it.</summary>
public sealed class CollisionTransfer : Component
{
    [Authored] private SceneObject? m_Transfer;

    public SceneObject? Transfer => m_Transfer;

    [Callable]
    public void DoTrigger(string name) => Pass(nameof(DoTrigger), name);

    [Callable]
    private void OnContactBegun(Contact contact) => Pass(Physics.ContactBegun, contact);

    [Callable]
    private void OnTriggerEntered(Collider other) => Pass(Physics.TriggerEntered, other);

    private void Pass(string message, object argument)
    {
        if (m_Transfer != null)
        {
            m_Transfer.SendMessage(message, argument);
        }
    }
}
