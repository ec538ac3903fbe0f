namespace Zimbler.Economy;

/// <summary>Lets the image beside it show Zimbler in what he wears.</summary>
public sealed class CurrentOutfitStoreIcon : Component
{
    // Not just once: the shop is kept between visits, and he may have changed.
    protected override void OnEnable()
    {
        if (CharacterManager.Instance.CurrentCharacter?.CharacterIcon is { } icon)
        {
            GetComponent<CanvasImage>()!.Sprite = icon;
        }
    }
}
