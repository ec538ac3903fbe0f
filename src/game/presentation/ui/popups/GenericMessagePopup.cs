namespace Zimbler.Presentation;

/// <summary>Passes on a piece of news.</summary>
public sealed class GenericMessagePopup : NoticePopup;
