namespace Zimbler.DevTools;

/// <summary>
/// Shows the templates of some folders page by page, each with its file's name under it. One with a rectangle stands on a card,
/// any other on the ground behind its place in the grid.
/// </summary>
public sealed class EffectsGallery : Component
{
    private const int PageSize = 8;

    /// <summary>The units of the world that a cell is wide.</summary>
    private const float CellWidth = 7.6f;

    /// <summary>Any farther, and haze would cover the exhibits.</summary>
    private const float EyeDistance = 60f;

    private readonly List<(Transform Spot, Transform Stand)> m_Stands = [];

    [Authored] private string[] m_Folders = [];
    [Authored] private string m_Theme = "";
    [Authored] private StandardShaderSettings m_Lighting = null!;
    [Authored] private Camera m_Camera = null!;
    [Authored] private SceneObject m_Cell = null!;
    [Authored] private Transform m_Grid = null!;
    [Authored] private Label m_Heading = null!;

    private string[][] m_Pages = [];

    public int Page { get; private set; }

    public int PageCount => m_Pages.Length;

    /// <summary>Those of the page that shows.</summary>
    public List<SceneObject> Exhibits { get; } = [];

    [Callable]
    public void Turn(int pages)
    {
        Page = (Page + pages + PageCount) % PageCount;
        m_Heading.Text = $"Effects gallery {Page + 1}/{PageCount}";
        StopAllRoutines();
        StartRoutine(ShowPage());
    }

    protected override void OnStart()
    {
        LocalisationManager.Instance.FindLanguage();
        ThemeManager.Instance.LoadTheme(m_Theme);
        StandardShaderController.Instance.Settings = m_Lighting;
        m_Pages = [.. m_Folders.SelectMany(TemplatesIn).Chunk(PageSize)];
        Turn(0);
    }

    protected override void OnFrame()
    {
        if (Input.WentDown(Key.Left) || Input.WentDown(Key.Right))
        {
            Turn(Input.WentDown(Key.Left) ? -1 : 1);
        }

        m_Stands.ForEach(Place);
    }

    private static IEnumerable<string> TemplatesIn(string folder) =>
        from file in Content.Files
        where file == $"{folder}/{Path.GetFileNameWithoutExtension(file)}{Content.TemplateExtension}"
        select Path.ChangeExtension(file, null);

    private IEnumerator<Wait> ShowPage()
    {
        Generic.DestroyChildren(m_Grid.SceneObject);
        m_Stands.ForEach(place => place.Stand.SceneObject.Destroy());
        m_Stands.Clear();
        Exhibits.Clear();
        yield return Wait.NextFrame;

        // All cells first: an exhibit may note where it starts.
        foreach ((string path, Transform cell) in m_Pages[Page].Select(path => (path, m_Cell.Copy(m_Grid).Transform)).ToList())
        {
            SceneObject template = Content.Load<SceneObject>(path)!;
            cell.GetComponentInChildren<Label>()!.Text = Path.GetFileName(path);
            Transform stand = cell.Find("Card")!;
            stand.SceneObject.SetActive(template.GetComponent<RectTransform>() != null);
            if (!stand.SceneObject.ActiveSelf)
            {
                stand = new SceneObject("Stand").Transform;
                m_Stands.Add((cell.Find("Spot")!, stand));
                Place(m_Stands[^1]);
            }

            Exhibits.Add(template.Copy(stand));
            Exhibits[^1].Name = Path.GetFileName(path);
        }
    }

    private void Place((Transform Spot, Transform Stand) place)
    {
        Rect spot = Canvas.PixelsOf(place.Spot);
        float halfHeight = CellWidth * Screen.Height / spot.Width / 2f;
        m_Camera.FieldOfView = 2f * MathF.Atan(halfHeight / EyeDistance) * Maths.Rad2Deg;
        m_Camera.Transform.Position = -m_Camera.Transform.Forward * EyeDistance;
        Ray ray = m_Camera.ScreenPointToRay(spot.Centre);
        place.Stand.Position = ray.Origin - (ray.Direction * ray.Origin.Y / ray.Direction.Y);
    }
}
