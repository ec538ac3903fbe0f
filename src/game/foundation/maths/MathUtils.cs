namespace Zimbler.Foundation;

/// <summary>Wrapping, and an interpolation over real time.</summary>
public static class MathUtils
{
    /// <summary>The same direction within -180 to 180 degrees; both ends stay as they are.</summary>
    public static float WrapAngle(float angleIn)
    {
        float angle = angleIn % 360f;
        return angle < -180f ? angle + 360f : angle > 180f ? angle - 360f : angle;
    }

    public static float TimeLerp(float min, float max, float startTime, float scale)
    {
        float t = (Time.RealSeconds - startTime) * scale;
        return t >= 1f ? max : Maths.Lerp(min, max, t);
    }

    public static int WrapInt(int input, int maxValue) => maxValue == 0 ? input : (input % maxValue + maxValue) % maxValue;
}
