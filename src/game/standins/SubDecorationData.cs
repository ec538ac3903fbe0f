namespace Zimbler.StandIns;

/// <summary>Rules for scattering small decorations around a large one. It has no rules yet.</summary>
public sealed class SubDecorationData : Asset;
