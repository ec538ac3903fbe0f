/*
 * Pictures one chosen outfit aboard and through a whole run, then each outfit in turn while
 * running and shooting. The first journey also renders the hero's face into a texture and shows it
 * on a quad far away from the level. Nothing is asserted here, so the pictures are the result.
 */
namespace Tests;

public sealed class OutfitJourneys : OutfitTest
{
    [Journey(Once = true)]
    public void ARunAndAPortrait()
    {
        Player.Boot();
        Outfits.SetCharacter("Deputy");
        Player.Wait(0.5f);
        Picture("aboard");

        Player.Quit();
        Player.StartLevel("proving-outfits");
        var portrait = new RenderTexture();
        portrait.Resize(512, 512);
        Model.CharacterAnimator!.Rebind();
        Outfits.FaceRender(portrait);
        Picture("start");
        Player.PlayUntil(() => Hero.PlayerState == PlayerController.eState.Finish, "the finish");
        Player.Wait(1.6f);
        Picture("finish");

        // The quad lies 500 units below the origin and its camera sees no further than 5 units,
        // which keeps the level out of the portrait.
        MakeObject("""
            { "position": [0, -500, 0], "components": { "Camera": { "Order": 50, "Far": 5, "Orthographic": true, "OrthographicSize": 0.55, "Clear": "Colour" } },
              "children": [{ "position": [0, 0, 1], "components": { "Renderer": { "Mesh": "meshes/quad", "Materials": { "Shader": "Unlit" } } } }] }
            """).GetComponentInChildren<Renderer>()!.Values.SetTexture("_MainTex", portrait);
        Picture("portrait");
    }

    [Journey(Once = true)]
    public void EachAtRunningDistanceWithItsShot()
    {
        Player.StartLevel(FirstLevelScene);
        // The level is started once, so each outfit is pictured about a second of running further
        // on than the last.
        foreach (CharacterManager.CharacterData outfit in Outfits.Characters)
        {
            Outfits.SetCharacter($"{outfit}");
            Player.Play(0.9f);
            Hero.GetComponentInChildren<ProjectileCannon>()!.Shoot(Vector3.UnitZ, null, -1f, ignoreCoolDown: true);
            Player.Play(0.12f);
            Picture($"{outfit}");
        }
    }
}
