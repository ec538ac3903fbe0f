namespace Zimbler.Online;

/// <summary>A named counter that adds itself to the parameters of an event. Nothing in the game uses it.</summary>
public abstract class MetricStat<T>(string name) where T : struct, INumber<T>
{
    private T m_Value;

    public void Reset() => m_Value = T.Zero;

    public void Increment(T value) => m_Value += value;

    public void Decrement(T value) => m_Value -= value;

    /// <summary>Adds the value, cut to a whole number, under the counter's name.</summary>
    public void Metric(Dictionary<string, string> parameters) => parameters.Add(name, $"{int.CreateSaturating(m_Value)}");
}

/// <summary>A counter of whole numbers.</summary>
public sealed class MetricStatInt(string name) : MetricStat<int>(name);

/// <summary>A counter of fractions.</summary>
public sealed class MetricStatFloat(string name) : MetricStat<float>(name);
