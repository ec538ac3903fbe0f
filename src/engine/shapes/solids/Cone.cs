namespace Engine;

/// <summary>Stands on the origin. With a top radius it is a stump or a cylinder.</summary>
public sealed class Cone : Turned
{
    public float Radius = 0.5f;
    public float TopRadius;
    public float Height = 1f;
    public float Bevel;
    public int Steps = 2;

    private protected override List<Corner[]> MakeSurface()
    {
        Vector4[] profile = [Vector4.Zero, new(Radius, 0f, 0f, 0f), new(TopRadius, Height, 0f, 0f), new(0f, Height, 0f, 0f)];
        return Revolve(Outlines.Round(profile, Bevel, Steps, closed: false).ConvertAll(point => point.AsVector2()));
    }
}
