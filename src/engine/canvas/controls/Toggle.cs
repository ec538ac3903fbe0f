namespace Engine;

/// <summary>A switch that each click turns over.</summary>
public sealed class Toggle : Control
{
    /// <summary>Active while the toggle is on.</summary>
    public SceneObject? Mark;

    public ConfigurableEvent<bool> OnValueChanged = new();

    [Authored]
    private bool m_IsOn;

    public bool IsOn
    {
        get => m_IsOn;
        set
        {
            if (value != m_IsOn)
            {
                SetQuietly(value);
                OnValueChanged.Invoke(value);
            }
        }
    }

    /// <summary>Sets the value without raising the event.</summary>
    public void SetQuietly(bool isOn)
    {
        m_IsOn = isOn;
        if (Mark != null)
        {
            Mark.SetActive(isOn);
        }
    }

    protected override void OnEnable() => SetQuietly(m_IsOn);

    protected override void OnClicked()
    {
        if (GetComponentInParent<ToggleGroup>() is { } group)
        {
            group.Choose(this);
        }
        else
        {
            IsOn = !IsOn;
        }
    }
}
