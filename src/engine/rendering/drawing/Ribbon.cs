namespace Engine;

/// <summary>A flat band through a row of joints that turns its face to the eye. Its texture runs across it.</summary>
internal sealed class Ribbon : Mesh
{
    public Ribbon(int joints)
    {
        Name = "Ribbon";
        Joints = joints;
        SetGeometry(
            new Vector3[joints * 2],
            [.. Enumerable.Range(0, joints - 1).SelectMany(i => new[] { 0, 1, 2, 2, 1, 3 }.Select(corner => i * 2 + corner))],
            colours: new Colour32[joints * 2],
            texturePoints: [.. Enumerable.Range(0, joints * 2).Select(i => new Vector2(i % 2, 0.5f))]);
    }

    public int Joints { get; }

    public void SetJoint(int joint, Vector3 position, Vector3 along, Vector3 toEye, float width, float alpha)
    {
        var side = Vector3.Cross(along, toEye).Normalised() * (width / 2);
        Positions[joint * 2] = position - side;
        Positions[joint * 2 + 1] = position + side;
        Colours[joint * 2] = Colours[joint * 2 + 1] = new Colour(1, 1, 1, alpha);
    }

    /// <summary>To be called when every joint is set.</summary>
    public void AddTo(DrawList list, Material material, Colour colour)
    {
        MarkChanged();
        if (list.Sees(Bounds))
        {
            list.Add(this, material, Bounds, [new DrawInstance(Matrix4x4.Identity, colour.ToVector())]);
        }
    }
}
