namespace Zimbler.Hub;

/// <summary>Somebody of the crew speaks over the map, from beyond the window's edge.</summary>
public sealed class NarrativePlanetViewPopup : SpeechPopup;
