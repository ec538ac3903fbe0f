namespace Zimbler.StandIns;

/// <summary>Stands in for the developers' tuning panel: every value stays as it is.</summary>
public static class DebugMovementSwitchUI
{
    public static void AddVariable(int page, string name, float value, float min, float max, Action<float> changed, float snap)
    {
    }

    public static void AddDropDown<TEnum>(int page, string name, TEnum value, Action<TEnum> changed)
        where TEnum : struct, Enum
    {
    }
}
