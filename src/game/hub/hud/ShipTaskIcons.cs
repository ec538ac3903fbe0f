namespace Zimbler.Hub;

/// <summary>The strip: a button for the cockpit, one for the shop, and an icon for each task. It hides for reasons that may overlap.</summary>
public sealed partial class ShipTaskIcons : Component
{
    private const int NotHidden = -1;

    [Authored] private TaskShortcutIcon m_TaskShortcutTemplate = null!;
    [Authored] private TaskShortcutIcon m_ButtonShopTemplate = null!;
    [Authored] private TaskShortcutIcon m_ButtonStellarTemplate = null!;
    [Authored] private int m_MaxTasksOnscreen;
    [Authored] private float m_SecondsInitialTaskIcon;
    [Authored] private float m_SecondsBetweenTaskIcons;

    private TaskShortcutIcon[] m_TaskIcons = [];
    private Transform? m_InstaceButtonShop;
    private Transform? m_InstaceButtonStellar;
    private int m_HidePriority = NotHidden;

    /// <summary>The later, the stronger.</summary>
    public enum VisibilityChanger { HUDInput, HUDFocus, Cutscene, Flow }

    /// <summary>The icons slide in when the strip is next switched on.</summary>
    public bool SlideTasksOn { get; set; }

    public bool AreIconsVisible => m_HidePriority == NotHidden;

    /// <summary>Whether an icon is about to pay. Its scene must not meet another.</summary>
    public bool IsCollecting => Array.Exists(m_TaskIcons, static icon => icon.IsCollecting);

    public bool TakesClicks => AreIconsVisible && !IsCollecting;

    /// <summary>The place behind the fixed buttons.</summary>
    public int FirstTaskIndex => m_InstaceButtonShop != null ? 2 : 1;

    /// <summary>From left to right, the fixed buttons too.</summary>
    public IEnumerable<TaskShortcutIcon> ShownIcons => AllIcons.Where(icon => icon.SceneObject.ActiveSelf);

    private IEnumerable<TaskShortcutIcon> AllIcons => Enumerable.Range(0, Transform.ChildCount).Select(place => Transform.GetChild(place).GetComponent<TaskShortcutIcon>()!);

    /// <summary>For the story, which waits for that task: from now on it is always among those shown. Nothing while it could not be clicked.</summary>
    public TaskShortcutIcon? FindIcon(string? task)
    {
        if (m_AwaitedTask != task)
        {
            m_AwaitedTask = task;
            RefreshTaskIcons();
        }

        foreach (TaskShortcutIcon icon in m_TaskIcons)
        {
            if (icon.SceneObject.ActiveSelf && icon.Data?.Identifier == task && TakesClicks)
            {
                return icon;
            }
        }

        return null;
    }

    public void Initialize()
    {
        EnsureTaskIconsExist();
        CreateFixedButtons();
        m_HidePriority = NotHidden;
        ApplyVisibility();
        RefreshTaskIcons();
    }

    /// <summary>A reason that is as strong as the strongest for hiding lifts them all.</summary>
    public void ShowTaskIcons(VisibilityChanger reason)
    {
        if ((int)reason >= m_HidePriority)
        {
            m_HidePriority = NotHidden;
            ApplyVisibility();
        }
    }

    public void HideTaskIcons(VisibilityChanger reason)
    {
        m_HidePriority = Math.Max(m_HidePriority, (int)reason);
        ApplyVisibility();
    }

    public void SlideLeft(int index) => ForEachFrom(index, icon => icon.SlideLeft());

    public void SlideRight(int index) => ForEachFrom(index, icon => icon.SlideRight());

    /// <summary>The panel outlives a save that is started anew, so this may also take the button away.</summary>
    public void CreateFixedShopButton()
    {
        bool isEarned = GameController.Instance.CheckComplete(0, 1, 2);
        if (isEarned && m_InstaceButtonShop == null)
        {
            m_InstaceButtonShop = CreateFixedButton(m_ButtonShopTemplate, () => ShipHubController.Instance.OpenShopPopup());
        }
        else if (!isEarned && m_InstaceButtonShop != null)
        {
            m_InstaceButtonShop.SceneObject.Destroy();
            m_InstaceButtonShop.SetParent(null, keepWorldPose: false);
            m_InstaceButtonShop = null;
        }

        UpdateIdx();
        ApplyVisibility();
    }

    /// <summary>Brings the fixed buttons to the front, and tells every icon its place.</summary>
    public void UpdateIdx()
    {
        m_InstaceButtonShop?.SiblingIndex = 0;
        m_InstaceButtonStellar?.SiblingIndex = 0;
        foreach (TaskShortcutIcon icon in AllIcons)
        {
            icon.UpdateIndex(icon.Transform.SiblingIndex);
        }
    }

    protected override void OnEnable()
    {
        RefreshTaskIconsInstant();
        if (SlideTasksOn)
        {
            SlideTasksOn = false;
            foreach ((int place, TaskShortcutIcon icon) in ShownIcons.Index())
            {
                icon.Animations.SlideOn(m_SecondsInitialTaskIcon + (place * m_SecondsBetweenTaskIcons));
            }
        }
    }

    private void ApplyVisibility() => ForEachFrom(0, icon => icon.HideIcon(!AreIconsVisible));

    private void ForEachFrom(int index, Action<TaskIconAnimations> action)
    {
        foreach (TaskShortcutIcon icon in AllIcons.Skip(index))
        {
            action(icon.Animations);
        }
    }

    private void EnsureTaskIconsExist()
    {
        if (m_TaskIcons.Length > 0)
        {
            return;
        }

        m_TaskIcons = new TaskShortcutIcon[m_MaxTasksOnscreen];
        for (int i = 0; i < m_TaskIcons.Length; i++)
        {
            m_TaskIcons[i] = m_TaskShortcutTemplate.Copy(Transform);
            m_TaskIcons[i].SceneObject.SetActive(false);
            m_TaskIcons[i].Initialise(this, i);
        }
    }

    private void CreateFixedButtons()
    {
        m_InstaceButtonStellar ??= CreateFixedButton(m_ButtonStellarTemplate, () => ShipHubController.Instance.GoToCockpitRoom());
        CreateFixedShopButton();
    }

    private Transform CreateFixedButton(TaskShortcutIcon template, Action click)
    {
        TaskShortcutIcon button = template.Copy(Transform);
        button.SceneObject.Name = template.Name;
        button.Initialise(click);
        return button.Transform;
    }
}
