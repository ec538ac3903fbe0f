/*
 * Keeps the tree of transforms, with each link held at both ends: a child knows its Parent, or a
 * root its Home, and stands in that owner's list. SetParent checks a move, has Join swap the lists
 * and then restores the world pose if asked. JoinScene and JoinParent swap without any checks.
 */
using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class Transform
{
    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    public int ChildCount => ChildList.Count;

    /// <summary>A view of the children; do not add, move or destroy any while walking it.</summary>
    public ReadOnlySpan<Transform> Children => CollectionsMarshal.AsSpan(ChildList);

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is { } siblings && siblings.Remove(this))
            {
                // The clamp sees the list after the removal: index 9 among four siblings becomes
                // 3, the last place.
                siblings.Insert(Maths.Clamp(value, 0, siblings.Count), this);
            }
        }
    }

    internal List<Transform> ChildList { get; } = [];

    /// <summary>The scene that lists this root.</summary>
    internal Scene? Home { get; private set; }

    private List<Transform>? Siblings => Parent?.ChildList ?? Home?.RootList;

    public Transform GetChild(int index) => ChildList[index];

    /// <summary>True for the object itself, too.</summary>
    public bool IsChildOf(Transform ancestor) => this == ancestor || (Parent?.IsChildOf(ancestor) ?? false);

    /// <summary>A child by name, or a descendant by a path of names, active or not.</summary>
    public Transform? Find(string path) => FindAmong(ChildList, path, activeOnly: false);

    /// <summary>Becomes the last child of the parent; without one, a root of the scene that it is in.</summary>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (IsDestroyed || parent is { IsDestroyed: true } || ReferenceEquals(parent, Parent))
        {
            return;
        }

        // A move under itself or a descendant would close a loop, in which Root would never end.
        if (SceneObject.IsTemplate || (parent != null && (parent.IsChildOf(this) || parent.SceneObject.IsTemplate)))
        {
            Logger.Error($"[Transform] '{SceneObject.Path}' cannot be moved under '{parent?.SceneObject.Path}'.", this);
            return;
        }

        (Vector3 position, Quaternion rotation, Vector3 scale) = (Position, Rotation, WorldScale);
        if (parent == null)
        {
            // Join clears the Home of whatever gets a parent, so the scene has to come from the
            // root.
            JoinScene(Root.Home!);
        }
        else
        {
            JoinParent(parent);
        }

        if (keepWorldPose)
        {
            SetPositionAndRotation(position, rotation);
            // At a local scale of 1, WorldScale gives the parents' share along the new axes. A
            // world scale of 6 under a parent of 2 reads 2 here and stores 3.
            LocalScale = Vector3.One;
            LocalScale = Divide(scale, WorldScale);
        }

        SceneObject.RefreshActive();
    }

    public void DetachChildren()
    {
        // SetParent takes the child out of ChildList, so the loop walks a copy.
        foreach (Transform child in ChildList.ToArray())
        {
            child.SetParent(null);
        }
    }

    internal static Transform? FindAmong(List<Transform> candidates, ReadOnlySpan<char> path, bool activeOnly)
    {
        int slash = path.IndexOf('/');
        ReadOnlySpan<char> name = slash < 0 ? path : path[..slash];
        foreach (Transform candidate in candidates)
        {
            // A match without the rest of the path does not end the search: for "a/b", a second
            // "a" is still tried.
            if (name.SequenceEqual(candidate.Name) && (!activeOnly || candidate.SceneObject.ActiveInHierarchy)
                && (slash < 0 ? candidate : FindAmong(candidate.ChildList, path[(slash + 1)..], activeOnly)) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    internal void JoinScene(Scene scene) => Join(null, scene);

    internal void JoinParent(Transform parent) => Join(parent, null);

    internal void LeaveSiblings() => Siblings?.Remove(this);

    private void Join(Transform? parent, Scene? home)
    {
        // Siblings follows from Parent and Home, so the old list must be left before they change.
        LeaveSiblings();
        (Parent, Home) = (parent, home);
        Siblings!.Add(this);
        // MarkStale stops at a stale parent, so a fresh child below one would miss later changes.
        MarkStale();
    }
}
