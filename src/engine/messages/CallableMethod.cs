using System.Reflection;

namespace Engine;

/// <summary>One method that is marked <see cref="CallableAttribute"/>.</summary>
public sealed class CallableMethod
{
    private readonly MethodInvoker m_Invoker;
    private readonly object? m_DefaultArgument;

    internal CallableMethod(MethodInfo method)
    {
        m_Invoker = MethodInvoker.Create(method);
        Name = method.Name;
        ParameterType = method.GetParameters().SingleOrDefault()?.ParameterType;
        m_DefaultArgument = ParameterType == typeof(string) ? "" : ParameterType is { IsValueType: true } ? Activator.CreateInstance(ParameterType) : null;
    }

    public string Name { get; }

    /// <summary>None for a method without a parameter, which ignores what it is sent.</summary>
    public Type? ParameterType { get; }

    /// <summary>Answers what the method answers. A destroyed target is skipped; an exception is logged and ends only this call.</summary>
    public object? Call(Component target, object? argument)
    {
        if (target == null)
        {
            return null;
        }

        Component? outer = Callbacks.Called;
        Callbacks.Called = target;
        try
        {
            return ParameterType == null ? m_Invoker.Invoke(target) : m_Invoker.Invoke(target, argument ?? m_DefaultArgument);
        }
        catch (Exception exception)
        {
            Logger.Exception(exception, target);
            return null;
        }
        finally
        {
            Callbacks.Called = outer;
        }
    }

    internal bool FitsExactly(object? argument) => argument == null ? ParameterType == null : ParameterType?.IsInstanceOfType(argument) == true;
}
