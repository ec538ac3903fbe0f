namespace Zimbler.Economy;

/// <summary>Lets a model that is one unit across serve as a picture too: on a canvas it grows to the size of the store's pictures.</summary>
public sealed class Showpiece : Component
{
    public const float PictureSize = 100f;

    protected override void OnEnable() => Fit();

    // A copy may be given its parent after it is made.
    protected override void OnStart() => Fit();

    private void Fit() => Transform.LocalScale = new Vector3(GetComponentInParent<Canvas>() != null ? PictureSize : 1f);
}
