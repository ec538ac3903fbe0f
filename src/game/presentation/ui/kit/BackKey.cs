namespace Zimbler.Presentation;

/// <summary>Lets the back key click the control beside it, unless the panel answers that key itself.</summary>
public sealed class BackKey : Component, IBackButtonHandler
{
    public void OnBack()
    {
        if (Enabled && GetComponentInParent<UIPanel>() is { OnStack: true } and not IBackButtonHandler)
        {
            GetComponent<Control>()?.Click();
        }
    }
}
