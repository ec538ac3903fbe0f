namespace Zimbler.Hub;

/// <summary>Zimbler as a small figure on a canvas, in the outfit that he wears.</summary>
public sealed class PanelZimbler : Component
{
    private readonly ShipOutfitLoader m_Loader = new();

    /// <summary>The clothing goes below it. Its object has his face, and stays hidden until there is a body for that.</summary>
    [Authored] private OutfitBust m_Figure = null!;

    private SceneObject? m_Clothing;

    public string OutfitName { get; private set; } = "";

    public void SetUpZimblerOutfit()
    {
        string? outfit = CharacterManager.Instance.CurrentCharacter.CurrentCostume;
        m_Loader.Load(outfit == OutfitName ? null : outfit, this, template =>
        {
            m_Clothing?.Destroy();
            m_Clothing = template.Copy(m_Figure.Transform);
            m_Figure.SceneObject.SetActive(true);
            m_Figure.Relight();
            OutfitName = outfit!;
        });
    }
}
