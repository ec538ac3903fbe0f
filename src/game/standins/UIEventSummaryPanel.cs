namespace Zimbler.StandIns;

/// <summary>Stands in for the summary's page of event points: it only keeps the place.</summary>
public sealed class UIEventSummaryPanel : LevelSummaryUIPanel;
