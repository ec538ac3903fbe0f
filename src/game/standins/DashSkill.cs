namespace Zimbler.StandIns;

/// <summary>Stands in for the dash: no swipe starts one.</summary>
public sealed class DashSkill : Component
{
    public int RowsCount => 2;

    public int SpeedBoost => 0;
}
