namespace Zimbler.Level;

/// <summary>Fills its children with pickups: one of them, by chance, with the main kind and the rest with another.</summary>
public sealed class RandomPickup : Component
{
    [Authored] private string m_MainPickupRefrenceName = "";

    /// <summary>Empty: the other places stay empty.</summary>
    [Authored] private string m_SubPickupRefrenceName = "";

    public string MainReferencedTypeName => m_MainPickupRefrenceName;

    public string SubReferencedTypeName => m_SubPickupRefrenceName;

    public void InitRandomPickup()
    {
        int main = Chance.Range(0, Transform.ChildCount);
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            string name = i == main ? m_MainPickupRefrenceName : m_SubPickupRefrenceName;
            if (ThemeManager.Instance.GetDetailDescriptorByName<CollectableDetails>(name) is { } record)
            {
                LevelHelpers.CreateCollectableReference(name, name, Transform.GetChild(i)).Transform.Position += Vector3.UnitY * record.RowHeightOffset;
            }
            else if (name != "")
            {
                Logger.ErrorOnce($"[RandomPickup] The theme has no pickup '{name}'.", this);
            }
        }
    }

    protected override void OnCreate() => InitRandomPickup();
}
