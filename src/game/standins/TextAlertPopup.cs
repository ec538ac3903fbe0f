/*
 * Shows the given text unchanged through PlainPopup, which keeps the callback until the popup
 * closes.
 */
namespace Zimbler.StandIns;

public sealed class TextAlertPopup : PlainPopup
{
    public void InitialSetup(string text, Action? callback) => Say(text, callback);
}
