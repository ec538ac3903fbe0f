/*
 * Shows pickups, beans and crew as sheets of models, and the character sprites as portraits. The
 * crew are also made one by one, since their greeting needs a live animator that can be triggered
 * between two pictures.
 */
namespace Tests;

public sealed class PickupJourneys : Exhibition
{
    private const string Pickups = "themes/common/pickups";

    private static readonly Vector2 s_FromTheFront = new(10, 195);

    [Journey(Once = true)]
    public void Things() => ShowModels(
        from name in "coin note_coin next_coin record note_record next_record blue_coin jelly moss glass pearl blueprint speck".Split(' ')
        select $"{Pickups}/shapes/{name}");

    /// <summary>
    /// The path ending in "/bean" is left out; names that only contain the word still pass.
    /// </summary>
    [Journey(Once = true)]
    public void Beans() => ShowModels(Below("characters/beans", ".object").Where(path => !path.EndsWith("/bean")), s_FromTheFront);

    [Journey(Once = true)]
    public void Crew()
    {
        foreach (string path in Below("characters/crew", ".object").Where(path => !path.Contains("/parts/")))
        {
            SceneObject figure = Showcase.Make(path);
            ShowModel(Path.GetFileName(path), figure, s_FromTheFront);
            figure.GetComponentInChildren<Animator>()!.SetTrigger("Greet");
            // The greeting needs a second to get going, or the picture would show the standing
            // pose again.
            Run(1f);
            Picture($"{Path.GetFileName(path)} waves");
        }
    }

    [Journey(Once = true)]
    public void Portraits() => ShowSprites(Below("characters", ".sprite"));
}
