namespace Zimbler.StandIns;

/// <summary>The tune that a row of coins plays. It has no notes yet.</summary>
public sealed class CoinMelody : Asset;
