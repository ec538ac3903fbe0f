namespace Tests;

public sealed class StoreSheetJourneys : Exhibition
{
    [Journey(Once = true)]
    public void Pictures() => ShowPictures(Below("Resources/store", ".object"), Showpiece.PictureSize);

    [Journey(Once = true)]
    public void Models() => ShowModels(
        Below("Resources/store", ".object").Where(path => Content.Load<SceneObject>(path)!.GetComponent<Graphic>() == null), new Vector2(8, 0));
}
