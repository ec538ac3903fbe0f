namespace Tests;
public sealed class TmpJourneys : Exhibition
{
    [Journey(Once = true)]
    public void Ex()
    {
        foreach (string p in Below("gallery", ".object")) { ShowModel(Path.GetFileName(p), Showcase.Make(p), new Vector2(15, 0)); Run(0.8f); Picture("later"); }
    }
}
