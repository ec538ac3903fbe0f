/*
 * Builds its rows when first shown, from the sliders and drop-downs registered so far, and reuses
 * them afterwards. Page 0 lists the control schemes, and each registered slider page gets one of
 * the pages after it. Making a row also applies its saved or default value through the callback.
 * Saving and resetting work on the rows of all value pages, not just the visible one.
 */
namespace Zimbler.DevTools;

/// <summary>The tuning panel: a page for choosing the control scheme, and pages of values. The game stands still behind it.</summary>
public sealed partial class DebugMovementSwitchUI : UIPanel, IBackButtonHandler
{
    private const int SchemesPageIdx = 0;
    private const int VariablesPageFirstIdx = 1;

    private readonly List<DebugMovementSwitchSelection> m_Selections = [];
    private readonly List<ControlSchemeVariable> m_ControlSchemeVariables = [];

    [Authored] private DebugMovementSwitchSelection m_SelectionTemplate = null!;
    [Authored] private ControlSchemeSliderVariable m_SliderVariableTemplate = null!;
    [Authored] private ControlSchemeDropDownVariable m_DropDownTemplate = null!;
    [Authored] private List<SceneObject> m_Pages = [];

    private int m_PageIdx;
    private float m_TimeScale;

    public SceneObject SchemePage => m_Pages[SchemesPageIdx];

    /// <summary>
    /// The right side is read first, so the old time scale is kept before it becomes 0.
    /// OnPoppedFromStack puts it back.
    /// </summary>
    public override void OnPushedToStack() => (m_TimeScale, Time.Scale) = (Time.Scale, 0f);

    public override void OnPoppedFromStack() => Time.Scale = m_TimeScale;

    public override void OnShow()
    {
        Setup();
        // Setup must have filled the list. Its rows stand in the order of the enumeration, so the
        // scheme's number is the row's index.
        m_Selections[(int)PlayerController.Instance.Controls].Select();
    }

    [Callable]
    public void OnBack() => PopSelf();

    [Callable]
    public void NextPage() => TurnPages(1);

    [Callable]
    public void LastPage() => TurnPages(-1);

    [Callable]
    public void SaveVariables()
    {
        // The rows only set their values; the one Save call after them covers them all.
        m_ControlSchemeVariables.ForEach(row => row.SaveVariable());
        Preferences.Save();
    }

    [Callable]
    public void DefaultVariables() => m_ControlSchemeVariables.ForEach(row => row.ResetVariableToDefault());

    /// <summary>
    /// Changes the scheme and unmarks the other rows. The chosen row colours itself in its own
    /// Select, so a direct call here would leave it unmarked.
    /// </summary>
    public void Select(PlayerController.eControlMethod method)
    {
        foreach (DebugMovementSwitchSelection row in m_Selections.Where(row => row.ControlType != method))
        {
            row.DeSelect();
        }

        PlayerController.Instance.Controls = method;
    }

    /// <summary>Placed by its anchors, a row keeps its share of the page when the window changes.</summary>
    private static T AddRow<T>(T template, SceneObject page, int index, int rows)
        where T : Component
    {
        T row = template.Copy(page.Transform);
        RectTransform rect = row.GetComponent<RectTransform>()!;
        // Both anchors get the same height, counted down from the top. Of 4 rows, the first stands
        // at 1 - 1/6, about 0.83, and the last at 1 - 4/6, about 0.33.
        rect.AnchorMin.Y = rect.AnchorMax.Y = 1f - (index + 1f) / (rows + 2f);
        return row;
    }

    private void TurnPages(int pages)
    {
        // Adding the count keeps the remainder from going negative: with 3 pages, one back from
        // page 0 is (0 - 1 + 3) % 3 = 2.
        m_PageIdx = (m_PageIdx + pages + m_Pages.Count) % m_Pages.Count;
        RefreshPageVisibility();
    }

    private void RefreshPageVisibility()
    {
        for (int i = 0; i < m_Pages.Count; i++)
        {
            m_Pages[i].SetActive(i == m_PageIdx);
        }
    }

    private void Setup()
    {
        // Rows are made only once, or each showing would add them again. A value registered after
        // that gets no row in this panel.
        if (m_Selections.Count > 0)
        {
            return;
        }

        const int Methods = (int)PlayerController.eControlMethod.Max;
        for (int method = 0; method < Methods; method++)
        {
            m_Selections.Add(AddRow(m_SelectionTemplate, SchemePage, method, Methods));
            m_Selections[method].Initialize(this, (PlayerController.eControlMethod)method);
        }

        // Copied while it is still empty.
        SceneObject first = m_Pages[VariablesPageFirstIdx];
        // The first value page is authored, so 3 registered pages need 2 copies.
        m_Pages.AddRange(m_Variables.Skip(1).Select(_ => first.Copy(first.Transform.Parent)));
        // Page keys may have gaps. They come in ascending order, so keys 2 and 5 fill the first
        // and second value pages.
        foreach ((int index, int key) in m_Variables.Keys.Index())
        {
            FillPage(m_Pages[VariablesPageFirstIdx + index], m_Variables[key], m_DropDowns.GetValueOrDefault(key) ?? []);
        }
    }

    private void FillPage(SceneObject page, List<Variable> sliders, List<DropDown> dropDowns)
    {
        // Both queries share this counter, and AddRange runs the first to its end before the
        // second starts. With 3 sliders, the drop-downs therefore begin at row 3.
        int index = 0, rows = sliders.Count + dropDowns.Count;
        m_ControlSchemeVariables.AddRange(sliders.Select(slider => AddRow(m_SliderVariableTemplate, page, index++, rows).Initialize(slider)));
        m_ControlSchemeVariables.AddRange(dropDowns.Select(dropDown => AddRow(m_DropDownTemplate, page, index++, rows).Initialize(dropDown)));
    }
}
