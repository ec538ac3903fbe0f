namespace Zimbler.Economy;

/// <summary>Puts the picture of an item, a cost or a reward on a screen.</summary>
public static class PrizePicture
{
    /// <summary>Replaces what the parent holds with a copy of the template, which takes no presses. Without one the parent is left empty.</summary>
    public static SceneObject? Show(SceneObject? template, Transform parent)
    {
        Generic.DestroyChildren(parent);
        if (template == null)
        {
            return null;
        }

        SceneObject picture = template.Copy(parent);
        Generic.ObjectLocalReset(picture.Transform);
        List<Graphic> graphics = [];
        picture.GetComponentsInChildren(graphics, includeInactive: true);
        graphics.ForEach(graphic => graphic.RaycastTarget = false);
        return picture;
    }
}
