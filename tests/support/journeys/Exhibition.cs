namespace Tests;

/// <summary>Base of journeys that show things by themselves, in place of the game. Mark them <c>[Journey(Once = true)]</c>.</summary>
public abstract class Exhibition : WorldTest
{
    private const int Columns = 6;
    private const int Rows = 3;
    private const float PictureSize = 170f;

    private Showcase? m_Showcase;

    /// <summary>Set it before the first model is shown.</summary>
    protected string Lighting { get; set; } = Showcase.Daylight;

    /// <summary>The paths of the content files with this extension below a folder.</summary>
    protected static string[] Below(string folder, string extension)
    {
        string[] paths = [.. Content.Files.Where(file => file.StartsWith(folder + "/") && file.EndsWith(extension)).Select(file => file[..^extension.Length])];
        Assert.True(paths.Length > 0, $"There is no {extension} file below {folder}.");
        return paths;
    }

    /// <summary>A picture of each template or shape, seen along a pitch and a yaw in degrees.</summary>
    protected void ShowModels(IEnumerable<string> paths, Vector2? turn = null)
    {
        foreach (string path in paths)
        {
            ShowModel(Path.GetFileName(path), Showcase.Make(path), turn);
        }
    }

    /// <summary>A picture of something that the journey has put together. It is destroyed when the next is shown.</summary>
    protected void ShowModel(string name, SceneObject thing, Vector2? turn = null)
    {
        m_Showcase ??= new Showcase(Lighting);

        // Some take up their pose when they start, and are framed in that.
        Step();
        m_Showcase.Show([thing], turn);
        Step();
        Picture(name);
    }

    /// <summary>Pages of sprites with their names.</summary>
    protected void ShowSprites(IEnumerable<string> paths) =>
        ShowPages(paths, (path, place) => place.AddComponent<CanvasImage>().Sprite = Content.Load<Sprite>(path));

    /// <summary>Pages of templates that are made for a canvas, this many units across.</summary>
    protected void ShowPictures(IEnumerable<string> paths, float size) => ShowPages(paths, (path, place) =>
        Content.Load<SceneObject>(path)!.Copy(place.Transform).Transform.LocalScale = new Vector3(PictureSize / size));

    private void ShowPages(IEnumerable<string> paths, Action<string, SceneObject> fill)
    {
        foreach (string[] page in paths.Chunk(Columns * Rows))
        {
            SceneObject root = Content.Load<SceneObject>("ui/canvas")!.Copy();
            Canvas canvas = root.GetComponentInChildren<Canvas>()!;
            (canvas.Camera!.Clear, canvas.Camera.Background) = (CameraClear.Colour, new Colour(0.36f, 0.45f, 0.6f));
            foreach ((int index, string path) in page.Index())
            {
                var place = new Vector2((index % Columns + 0.5f) / Columns, 1f - (index / Columns + 0.45f) / Rows);
                // A sprite may reach far beyond its rectangle.
                Transform cell = Add<ClipArea>(canvas.Transform, place, 0f, new Vector2(220, 220)).Transform;
                fill(path, Add<CanvasGroup>(cell, new Vector2(0.5f), 0f, new Vector2(PictureSize)).SceneObject);
                Label caption = Add<Label>(canvas.Transform, place, -122f, new Vector2(220, 40));
                (caption.Text, caption.Size, caption.MinSize) = (Path.GetFileName(path), 24f, 10f);
            }

            Picture($"{Path.GetFileName(page[0])} to {Path.GetFileName(page[^1])}");
            root.Destroy();
        }
    }

    private static T Add<T>(Transform parent, Vector2 anchor, float y, Vector2 size)
        where T : Component
    {
        RectTransform rect = Spawn<RectTransform>(typeof(T).Name, parent);
        (rect.Anchor, rect.Position, rect.Size) = (anchor, new Vector2(0f, y), size);
        return rect.SceneObject.AddComponent<T>();
    }
}
