/*
 * Finds methods by name through CallableMethods and calls them on components. InvokeIfExists and
 * InvokeIfExistsSafe handle one target; the extension methods choose the components, on one
 * object, on it and those below, or on it and its ancestors, and pass over those without the
 * method. The overloads for a Component start from its object, so its sibling components are
 * reached too.
 */
namespace Zimbler.Foundation;

/// <summary>Messages by name that, unlike the engine's, also reach inactive objects.</summary>
public static class MessengerThatIncludesInactiveElements
{
    /// <summary>Answers whether the target has such a callable method. None takes more than one argument.</summary>
    public static bool InvokeIfExists(Component target, string method, params object?[] arguments)
    {
        // No argument and a single null look the same from here on.
        object? argument = arguments.FirstOrDefault();
        CallableMethod? callable = arguments.Length > 1 ? null : CallableMethods.Find(target.GetType(), method, argument);
        callable?.Call(target, argument);
        return callable != null;
    }

    /// <summary>Skips a method whose parameter is not of exactly the argument's type.</summary>
    public static void InvokeIfExistsSafe(Component target, string method, object? argument)
    {
        CallableMethod? callable = CallableMethods.Find(target.GetType(), method, argument);
        // A string meant for an object parameter is skipped, while a null argument or a callable
        // without a ParameterType passes.
        if (argument == null || callable?.ParameterType == null || callable.ParameterType == argument.GetType())
        {
            callable?.Call(target, argument);
        }
    }

    /// <summary>To the enabled components of the object.</summary>
    public static void SendMessageSafe(this SceneObject receiver, string method, object? argument = null) =>
        receiver.GetInterfaces<Component>().FindAll(each => each.Enabled).ForEach(each => InvokeIfExistsSafe(each, method, argument));

    /// <summary>
    /// Enabled is not checked here, unlike in SendMessageSafe.
    /// </summary>
    public static void SendMessageToAll(this SceneObject receiver, string method, params object?[] arguments) =>
        receiver.GetInterfaces<Component>().ForEach(each => InvokeIfExists(each, method, arguments));

    public static void BroadcastMessageToAll(this SceneObject receiver, string method, params object?[] arguments) =>
        receiver.GetInterfacesInChildren<Component>(includeInactive: true).ForEach(each => InvokeIfExists(each, method, arguments));

    public static void BroadcastMessageUpwardsToAll(this SceneObject receiver, string method, params object?[] arguments)
    {
        // The parent is read after the calls, so a receiver that moves its object changes which
        // ancestors follow.
        for (Transform? level = receiver.Transform; level != null; level = level.Parent)
        {
            level.SceneObject.SendMessageToAll(method, arguments);
        }
    }

    public static void SendMessageToAll(this Component receiver, string method, params object?[] arguments) =>
        receiver.SceneObject.SendMessageToAll(method, arguments);

    public static void BroadcastMessageToAll(this Component receiver, string method, params object?[] arguments) =>
        receiver.SceneObject.BroadcastMessageToAll(method, arguments);

    public static void BroadcastMessageUpwardsToAll(this Component receiver, string method, params object?[] arguments) =>
        receiver.SceneObject.BroadcastMessageUpwardsToAll(method, arguments);
}
