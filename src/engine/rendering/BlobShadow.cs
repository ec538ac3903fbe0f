namespace Engine;

/// <summary>A soft round shadow, straight down from its object's origin onto whatever lies below.</summary>
public sealed class BlobShadow : Drawable
{
    /// <summary>Grows and shrinks with the object's width.</summary>
    public float Radius = 0.7f;
    public float Strength = 0.6f;

    /// <summary>How far down it falls.</summary>
    public float Reach = 30;

    internal override void AddTo(DrawList list)
    {
        var world = Transform.LocalToWorld;
        list.AddShadow(new ShadowSpot(world.Translation, Radius * world.X.Length(), Strength, Reach));
    }
}
