namespace Zimbler.Flow.Units;

/// <summary>Fades the music out, to make room for a tune. <see cref="RefreshShipMusic"/> brings it back.</summary>
public sealed class StopShipMusic : ActionUnit
{
    protected override void Act() => AudioControllerNew.Instance.PlayMusic(default);
}
