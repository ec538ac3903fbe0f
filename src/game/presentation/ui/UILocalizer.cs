namespace Zimbler.Presentation;

/// <summary>Writes the text of a key into the label beside it, in the language that is current when it is enabled.</summary>
public sealed class UILocalizer : Component, IWritesTexts
{
    [Authored]
    private string? m_Id;

    private string Text => LocalisationManager.Instance.GetLocalisation(m_Id) ?? "*missing*";

    public void SetLabel()
    {
        Label? label = GetComponent<Label>();
        if (label == null)
        {
            Logger.Warning("UILocalizer: No text component was found.", this);
        }
        else if (m_Id == null)
        {
            Logger.Error("UILocalizer: Null localization id.", this);
        }
        else if (GetComponent<TextTyper>() is { } typer)
        {
            typer.SetText(Text);
            typer.StartTyping(null);
        }
        else
        {
            label.Text = Text;
        }
    }

    void IWritesTexts.WriteTexts() => SetLabel();

    protected override void OnEnable() => SetLabel();
}
