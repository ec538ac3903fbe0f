/*
 * Raises an event in two steps: first the calls from content through MakeConfiguredCalls, then the
 * listeners from code. Those form one multicast delegate, so an exception in one keeps the later
 * ones from running, whereas CallableMethod.Call logs it and goes on.
 */
namespace Engine;

/// <inheritdoc/>
public sealed class ConfigurableEvent : ConfigurableEventBase
{
    private Action? m_Listeners;

    public void AddListener(Action listener) => m_Listeners += listener;

    public void RemoveListener(Action listener) => m_Listeners -= listener;

    /// <summary>Those from content stay.</summary>
    public void RemoveAllListeners() => m_Listeners = null;

    public void Invoke()
    {
        MakeConfiguredCalls(null);
        m_Listeners?.Invoke();
    }
}

/// <summary>A configurable event that raises a value.</summary>
public sealed class ConfigurableEvent<T> : ConfigurableEventBase
{
    private Action<T>? m_Listeners;

    internal override Type ValueType => typeof(T);

    public void AddListener(Action<T> listener) => m_Listeners += listener;

    public void RemoveListener(Action<T> listener) => m_Listeners -= listener;

    /// <summary>Those from content stay.</summary>
    public void RemoveAllListeners() => m_Listeners = null;

    public void Invoke(T value)
    {
        // Passing the value on as an object boxes a value type, which this spares events without
        // calls from content.
        if (Calls.Length > 0)
        {
            MakeConfiguredCalls(value);
        }

        m_Listeners?.Invoke(value);
    }
}
