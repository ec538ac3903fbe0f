/*
 * Lays out the outfits as sheets of pictures: dressed heroes from the front and from behind, then
 * their icons and busts. ShowLooks dresses one copy of the hero per costume and hands each
 * outfit's row to ShowModel as a single model.
 */
namespace Tests;

public sealed class OutfitSheetJourneys : Exhibition
{
    [Journey(Once = true)]
    public void FromTheFront() => ShowLooks(heading: 165f, pitch: 8f);

    [Journey(Once = true)]
    public void FromBehind() => ShowLooks(heading: -12f, pitch: 24f);

    [Journey(Once = true)]
    public void Icons() => ShowSprites(Below("hero/outfits/icons", ".sprite"));

    [Journey(Once = true)]
    public void Busts() => ShowPictures(Below("Resources/store/outfits", ".object"), Showpiece.PictureSize);

    /// <summary>The three looks of each outfit side by side, on the hero's own bones.</summary>
    private void ShowLooks(float heading, float pitch)
    {
        foreach (CharacterManager.CharacterData outfit in Content.Load<SceneObject>("hero/outfits/roster")!.GetComponent<CharacterManager>()!.Characters)
        {
            var row = new SceneObject("Looks");
            foreach ((int index, var look) in outfit.Costumes.Index())
            {
                // Each look gets its own copy of the hero. The clothing is bound to the bones
                // found in that copy, so it follows that hero and not its neighbour.
                CharacterHandler hero = outfit.CharacterBase.Copy(row.Transform);
                SceneObject clothing = Content.Load<SceneObject>($"costumes/{look.Costume!.ToLowerInvariant()}/outfit_ship")!.Copy(hero.m_MeshTransform);
                OutfitItem.Bind(clothing, hero.GetComponent<OutfitItem>()!.FindBones(hero.m_RootBoneTransform));
                // Looks stand 2.3 units apart: the third, index 2, is at x = 4.6.
                hero.Transform.SetPositionAndRotation(new Vector3(index * 2.3f, 0f, 0f), Rotations.Euler(0f, heading, 0f));
            }

            Run(0.5f);
            ShowModel($"{outfit}", row, new Vector2(pitch, 0f));
        }
    }
}
