namespace Zimbler.Economy;

/// <summary>Names the bones of a model that carry clothing. Clothing is a template of rigid pieces, each named like its bone.</summary>
public sealed class OutfitItem : Component
{
    public string[] bones = [];

    /// <summary>
    /// Moves each piece of the clothing to the origin of its bone. The eyes stay, and so does a piece without a bone.
    /// Answers all the pieces: destroying the clothing no longer reaches those that have moved.
    /// </summary>
    public static Transform[] Bind(SceneObject clothing, Transform?[] boneList)
    {
        Transform[] pieces = clothing.Transform.Children.ToArray();
        foreach (Transform piece in pieces.Where(piece => piece.SceneObject.ActiveSelf && !piece.SceneObject.Name.Contains("Eyes")))
        {
            if (Array.Find(boneList, bone => bone != null && bone.SceneObject.Name == piece.SceneObject.Name) is { } bone)
            {
                Generic.ObjectAttach(piece, bone);
            }
        }

        return pieces;
    }

    /// <summary>Destroys the clothing, and the pieces that <see cref="Bind"/> has answered.</summary>
    public static void TakeOff(SceneObject clothing, Transform[] pieces)
    {
        foreach (SceneObject piece in pieces.Select(piece => piece.SceneObject).Append(clothing))
        {
            // Destruction comes after the drawing, and this frame shows the new clothing already.
            piece.SetActive(false);
            piece.Destroy();
        }
    }

    /// <summary>For each name the first such transform among the root and what is active below it, or nothing.</summary>
    public Transform?[] FindBones(Transform root) => Array.ConvertAll(bones, name => FindBone(root, name));

    private static Transform? FindBone(Transform root, string name) => root.SceneObject.Name == name
        ? root
        : root.Children.ToArray().Where(child => child.SceneObject.ActiveSelf).Select(child => FindBone(child, name)).FirstOrDefault(bone => bone != null);
}
