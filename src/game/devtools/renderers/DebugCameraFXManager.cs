/*
 * Puts one disabled effect per filter on the main camera and enables at most one of them. The list
 * of effects runs parallel to AllFilters, so _currentFilter is an index into both, with -1 for
 * none. Previous, Next and Clear all end in Choose, which switches the old effect off before the
 * new one on. OnFrame equips the new main camera once the held one is gone.
 */
namespace Zimbler.DevTools;

/// <summary>The filter test: tries image effects on the main camera, one at a time.</summary>
public sealed class DebugCameraFXManager : SceneSingleton<DebugCameraFXManager>, IDebugView
{
    private const int NoFilter = -1;
    private const float ButtonWidth = 70f;

    private readonly List<MaterialEffect> m_Effects = [];

    /// <summary>Each is shown under the name of its shader's file.</summary>
    [Authored] private Material[] AllFilters = [];

    private Camera? m_Camera;
    private int _currentFilter = NoFilter;
    private bool m_IsActive;
    private int m_ArbiscopeFuncId = Arbiscope.NewID;

    public bool IsShown => m_IsActive;

    public void ToggleFilterTest()
    {
        // The filter is cleared on opening as well as on closing, so a test starts from the plain
        // picture.
        m_IsActive = !m_IsActive;
        ClearFilter();
        Register();
    }

    /// <summary>
    /// The remainder wraps the last filter to the first: with 3 filters, 2 leads to 0. From -1 it
    /// also leads to 0.
    /// </summary>
    public void NextFilter() => Choose((_currentFilter + 1) % AllFilters.Length);

    /// <summary>
    /// Both no filter and the first one lead to the last: with 3 filters, -1 and 0 give 2.
    /// </summary>
    public void PrevFilter() => Choose(_currentFilter <= 0 ? AllFilters.Length - 1 : _currentFilter - 1);

    public void ClearFilter() => Choose(NoFilter);

    /// <summary>
    /// For -1, or before a camera is equipped, the lookup gives null and nothing happens. The index
    /// itself is left as it is.
    /// </summary>
    public void DisableCurrentFilter() => m_Effects.ElementAtOrDefault(_currentFilter)?.Enabled = false;

    public void Draw(Gui gui)
    {
        using Gui.Scope window = gui.Window("filters", new Rect(0f, 0f, 3f * ButtonWidth, 56f));
        gui.Label(_currentFilter == NoFilter ? "No filter" : Path.GetFileName(AllFilters[_currentFilter].Shader), height: 24f);
        if (gui.Button("Previous", ButtonWidth))
        {
            gui.Later(PrevFilter);
        }

        if (gui.Beside().Button("Next", ButtonWidth))
        {
            gui.Later(NextFilter);
        }

        if (gui.Beside().Button("Clear"))
        {
            gui.Later(ClearFilter);
        }
    }

    protected override void OnEnable() => DebugGui.Add(this);

    protected override void OnDisable() => DebugGui.Remove(this);

    // It is older than the main camera, and outlives it when the game restarts.
    protected override void OnFrame()
    {
        if (m_Camera == null && Camera.Main is { } camera)
        {
            Equip(camera);
        }
    }

    private void Equip(Camera camera)
    {
        (m_Camera, _currentFilter) = (camera, NoFilter);
        // The old entries belong to the former camera. The list is filled again in the order of
        // AllFilters, which keeps the indices matched.
        m_Effects.Clear();
        foreach (Material filter in AllFilters)
        {
            MaterialEffect effect = camera.SceneObject.AddComponent<MaterialEffect>();
            (effect.Material, effect.Enabled) = (filter, false);
            m_Effects.Add(effect);
        }

        Register();
    }

    private void Register() =>
        m_ArbiscopeFuncId = Arbiscope.AddFunction(m_ArbiscopeFuncId, "Camera Filter Test: " + (m_IsActive ? "ON" : "OFF"), ToggleFilterTest);

    private void Choose(int filter)
    {
        DisableCurrentFilter();
        _currentFilter = filter;
        m_Effects.ElementAtOrDefault(filter)?.Enabled = true;
    }
}
