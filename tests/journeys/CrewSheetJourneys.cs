namespace Tests;

public sealed class CrewSheetJourneys : Exhibition
{
    [Journey(Once = true)]
    public void Bodies()
    {
        foreach (string[] group in Below("characters/crew", ".object").Where(path => !path.EndsWith("member")).Chunk(3))
        {
            var row = new SceneObject("Row");
            foreach ((int index, string path) in group.Index())
            {
                Content.Load<SceneObject>(path)!.Copy(row.Transform).Transform.SetPositionAndRotation(new Vector3(index * 3.2f, 0f, 0f), Rotations.Euler(0f, 210f, 0f));
            }

            ShowModel(Path.GetFileName(group[0]), row, new Vector2(6f, 0f));
        }
    }
}
