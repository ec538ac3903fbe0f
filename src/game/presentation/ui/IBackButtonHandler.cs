namespace Zimbler.Presentation;

/// <summary>A component of a panel that reacts to the back key while its panel is the top of the stack.</summary>
public interface IBackButtonHandler
{
    void OnBack();
}
