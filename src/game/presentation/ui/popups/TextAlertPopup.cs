namespace Zimbler.Presentation;

/// <summary>Says that something did not work.</summary>
public sealed class TextAlertPopup : NoticePopup;
