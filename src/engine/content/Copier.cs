/*
 * Copies an object tree in two passes that share one map from originals to copies. CopyStructure
 * first builds all objects and components and enters them in the map; only then are the authored
 * members copied, so a reference to a later sibling already finds its counterpart. CopyValue
 * decides for each value whether it is redirected, copied deeply or shared. An asset skips the
 * first pass, so its map stays empty and its references to engine objects lead where they did.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Makes one copy. References into the copied tree lead to the copy; all others stay as they are.</summary>
internal sealed class Copier
{
    private readonly Dictionary<EngineObject, EngineObject> m_Counterparts = [];

    public EngineObject Counterpart(EngineObject original) => m_Counterparts.GetValueOrDefault(original, original);

    public Asset CopyAsset(Asset original)
    {
        var copy = (Asset)CopyRecord(original);
        copy.Name = original.Name;
        // Comes after the members are filled, since it raises Revision and calls OnLoaded. Path is
        // not authored and stays empty, which lets Destroy accept the copy.
        copy.Loaded();
        return copy;
    }

    /// <summary>The copy sleeps outside all scenes until it is given a place and woken.</summary>
    public SceneObject CopyTree(SceneObject original)
    {
        SceneObject copy = CopyStructure(original, null);
        foreach ((EngineObject from, EngineObject to) in m_Counterparts)
        {
            // Scene objects and transforms got their values in CopyStructure. CopyMembers adds
            // nothing to the map, so it may run while the map is enumerated.
            if (from is Component and not Transform)
            {
                CopyMembers(from, to);
            }
        }

        return copy;
    }

    private SceneObject CopyStructure(SceneObject original, Transform? parent)
    {
        SceneObject copy = SceneObject.Build(original.Name, parent);
        copy.Tag = original.Tag;
        copy.Layer = original.Layer;
        copy.ActiveSelf = original.ActiveSelf;
        copy.IsStatic = original.IsStatic;
        copy.Transform.LocalPosition = original.Transform.LocalPosition;
        copy.Transform.LocalRotation = original.Transform.LocalRotation;
        copy.Transform.LocalScale = original.Transform.LocalScale;
        m_Counterparts[original] = copy;
        foreach (Component component in original.Components)
        {
            // Build has already given the copy its Transform, so that one is only entered in the
            // map and not attached again.
            m_Counterparts[component] = component is Transform ? copy.Transform : copy.Attach(component.GetType());
        }

        foreach (Transform child in original.Transform.ChildList)
        {
            CopyStructure(child.SceneObject, copy.Transform);
        }

        return copy;
    }

    private void CopyMembers(object from, object to)
    {
        foreach (AuthoredMember member in AuthoredMember.Of(from.GetType()).Values)
        {
            member.Set(to, CopyValue(member.Get(from)));
        }

        (to as IAuthoredRecord)?.OnLoaded();
    }

    /// <summary>
    /// The order matters: an engine object must be caught as a reference before it could pass for a
    /// record. What matches no case, such as a number or a string, is handed on as it is.
    /// </summary>
    private object? CopyValue(object? value) => value switch
    {
        null => null,
        EngineObject reference => Counterpart(reference),
        Curve curve => curve.Copy(),
        ConfigurableEventBase configured => CopyEvent(configured),
        IList list => CopyList(list),
        IDictionary map => CopyMap(map),
        _ => IsRecord(value.GetType()) ? CopyRecord(value) : value,
    };

    private static bool IsRecord(Type type) => !type.IsEnum && ContentTypes.IsOurs(type)
        && !PlainValues.Readers.ContainsKey(type) && ValueReader.OwnFormat(type) == null && AuthoredMember.Of(type).Count > 0;

    private object CopyRecord(object original)
    {
        // A struct is boxed anew with all its fields, marked or not; a class starts from its
        // constructor, so its unmarked fields keep their defaults.
        object copy = original is ValueType ? RuntimeHelpers.GetObjectValue(original) : Activator.CreateInstance(original.GetType(), nonPublic: true)!;
        CopyMembers(original, copy);
        return copy;
    }

    private IList CopyList(IList original)
    {
        if (original is Array array)
        {
            // The clone keeps element type and length but still shares its elements, so each slot
            // is then replaced by a copy.
            array = (Array)array.Clone();
            for (int i = 0; i < array.Length; i++)
            {
                array.SetValue(CopyValue(array.GetValue(i)), i);
            }

            return array;
        }

        var copy = (IList)Activator.CreateInstance(original.GetType())!;
        foreach (object? item in original)
        {
            copy.Add(CopyValue(item));
        }

        return copy;
    }

    private IDictionary CopyMap(IDictionary original)
    {
        var copy = (IDictionary)Activator.CreateInstance(original.GetType())!;
        foreach (DictionaryEntry entry in original)
        {
            // Keys are shared with the original; only values are copied.
            copy.Add(entry.Key, CopyValue(entry.Value));
        }

        return copy;
    }

    private ConfigurableEventBase CopyEvent(ConfigurableEventBase original)
    {
        var copy = (ConfigurableEventBase)Activator.CreateInstance(original.GetType())!;
        // A call to a component inside the copied tree goes to its copy, one to a component
        // outside keeps its target. The new array leaves the original's calls untouched.
        copy.Calls = Array.ConvertAll(original.Calls, call => call with { Target = (Component)Counterpart(call.Target), Argument = CopyValue(call.Argument) });
        return copy;
    }
}
