namespace Zimbler.Hub;

// What he wears.
public sealed partial class ShipZimbler
{
    private readonly ShipOutfitLoader m_Loader = new();

    /// <summary>What he has on until an outfit has been loaded.</summary>
    [Authored] private SceneObject m_DefaultTemplate = null!;
    [Authored] private Transform m_BonesParent = null!;
    [Authored] private Transform m_OutfitParent = null!;

    private SceneObject? m_OutfitObject;
    private Transform?[] m_BoneList = [];
    private Transform[] m_Pieces = [];

    /// <summary>The costume that he has on; empty until one has been loaded.</summary>
    public string OutfitName { get; private set; } = "";

    public void SetToCurrentOutfit() => SetToOutfit(CharacterManager.Instance.CurrentCharacter.CurrentCostume, upgrade: false);

    /// <summary>Of several requests the last wins.</summary>
    /// <param name="upgrade">The caller plays the effect of an upgrade, in place of that of a change.</param>
    public void SetToOutfit(string? outfit, bool upgrade)
    {
        if (string.IsNullOrEmpty(outfit))
        {
            return;
        }

        m_Loader.Load(outfit, this, template =>
        {
            SwapOutfit(template);
            OutfitName = outfit;
            if (!upgrade)
            {
                FireOutfitSwapPFX();
            }
        });
    }

    protected override void OnCreate()
    {
        if (m_OutfitObject == null)
        {
            SwapOutfit(m_DefaultTemplate);
        }
    }

    protected override void OnStart() => SetToCurrentOutfit();

    private void SwapOutfit(SceneObject template)
    {
        if (m_OutfitObject != null)
        {
            OutfitItem.TakeOff(m_OutfitObject, m_Pieces);
        }

        m_OutfitObject = template.Copy(m_OutfitParent);
        m_OutfitObject.Name = "Zimbler:Pogoria";
        Generic.ForceLayer(m_OutfitObject, Layers.Number("ShipOuter"));
        m_BoneList = GetComponent<OutfitItem>()?.FindBones(m_BonesParent) ?? m_BoneList;
        m_Pieces = OutfitItem.Bind(m_OutfitObject, m_BoneList);
    }
}
