namespace Engine;

/// <summary>Makes the toggles below it a choice of one: switching one on switches the others off, and a click never switches one off.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>The player has chosen another toggle; they are counted from 0.</summary>
    public ConfigurableEvent<int> OnChosen = new();

    /// <summary>The toggle that is on, or -1. Setting it raises no event.</summary>
    public int Chosen
    {
        get => Toggles().FindIndex(static toggle => toggle.IsOn);
        set
        {
            List<Toggle> toggles = Toggles();
            for (int i = 0; i < toggles.Count; i++)
            {
                toggles[i].SetQuietly(i == value);
            }
        }
    }

    internal void Choose(Toggle chosen)
    {
        if (!chosen.IsOn)
        {
            List<Toggle> toggles = Toggles();
            toggles.ForEach(static toggle => toggle.IsOn = false);
            chosen.IsOn = true;
            OnChosen.Invoke(toggles.IndexOf(chosen));
        }
    }

    private List<Toggle> Toggles()
    {
        List<Toggle> toggles = [];
        GetComponentsInChildren(toggles, includeInactive: true);
        return toggles;
    }
}
