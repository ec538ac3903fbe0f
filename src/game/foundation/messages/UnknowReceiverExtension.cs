/*
 * Walks a hierarchy depth first and hands each matching component to a callback. An object's
 * components are called before its children are gathered, and both are copied to borrowed lists so
 * that changes made by the callback do not disturb the loops. PooledList plays no part in that
 * walk.
 */
using System.Collections;

namespace Zimbler.Foundation;

/// <summary>Reaches every widget of a kind below an object, parents first. The callback may move or destroy objects.</summary>
public static class UnknowReceiverExtension
{
    public static void UnknownReceiver<T>(this SceneObject root, Action<T>? callback, bool includeInactive = false) where T : class
    {
        // An inactive object ends its whole branch unless includeInactive is set.
        if (callback == null || root == null || !(includeInactive || root.ActiveInHierarchy))
        {
            return;
        }

        using (Scratch<Component>.Borrow(out List<Component> components))
        {
            root.GetComponents(components);
            foreach (Component component in components)
            {
                // Checked just before each call, since an earlier callback may have disabled this
                // component.
                if (component is T receiver && (includeInactive || component.IsActiveAndEnabled))
                {
                    // With includeInactive a throwing callback is not caught here and ends the
                    // walk.
                    Call(receiver, callback, logExceptions: !includeInactive);
                }
            }
        }

        using (Scratch<Transform>.Borrow(out List<Transform> children))
        {
            // Gathered only now, so children added by the callbacks above are visited too.
            children.AddRange(root.Transform.Children);
            foreach (Transform child in children)
            {
                child.UnknownReceiver(callback, includeInactive);
            }
        }
    }

    public static void UnknownReceiver<T>(this Component root, Action<T>? callback, bool includeInactive = false) where T : class =>
        root.SceneObject.UnknownReceiver(callback, includeInactive);

    private static void Call<T>(T receiver, Action<T> callback, bool logExceptions)
    {
        try
        {
            callback(receiver);
        }
        catch (Exception exception) when (logExceptions)
        {
            Logger.Exception(exception);
        }
    }

    /// <summary>A list for a <see cref="Pool{T}"/>, emptied when it goes back. For a loan within one call, see <see cref="Scratch{T}"/>.</summary>
    public sealed class PooledList<T> : Pool<PooledList<T>>.Poolable, IEnumerable<T>
    {
        public readonly List<T> m_List = [];

        public IEnumerator<T> GetEnumerator() => m_List.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        /// <summary>
        /// Whoever kept m_List sees it emptied, so copy what must outlast the loan.
        /// </summary>
        protected override void OnReturnedToPool() => m_List.Clear();
    }
}
