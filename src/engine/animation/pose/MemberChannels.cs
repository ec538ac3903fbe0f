/*
 * Turns a text such as "Label.Colour" into a channel that reads and writes that member as a
 * Vector4. Find picks the component on one object and ties a compiled getter and setter to it,
 * while Prepare fills the same cache from the class alone, with no object at hand. Both go through
 * AccessTo, which runs Compile for a class and member not yet known. Compile builds the two
 * delegates as expression trees, with the packing that Conversions picks for the member's type.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>
/// Makes channels for members of components: "Label.Colour", or "Renderer.Values.Number(_Shine)" for a pair of
/// <c>GetNumber(name)</c> and <c>SetNumber(name, value)</c>. Access is compiled once for each class and member.
/// </summary>
internal static class MemberChannels
{
    /// <summary>
    /// Null is an answer too: a member that failed to compile is remembered and not tried again.
    /// Threads racing for a new key may both compile it, but one result is kept.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), Access?> s_Known = [];

    public static Channel? Find(SceneObject item, string property)
    {
        // Only the first dot splits: "Renderer.Values.Number(_Shine)" gives "Renderer" and
        // "Values.Number(_Shine)". A text without a dot finds nothing.
        if (property.Split('.', 2) is not [var className, var member])
        {
            return null;
        }

        var components = new List<Component>();
        item.GetComponents(components);
        var component = components.Find(candidate => IsA(candidate.GetType(), className));
        if (component == null)
        {
            return null;
        }

        // Keyed by the component's own class, not the one named, so a subclass matched through its
        // base gets its own entry.
        Access? access = AccessTo(component.GetType(), member);
        return access == null
            ? null
            : new Channel(component, access.Kind, () => access.Read(component), v => access.Write(component, v));
    }

    /// <summary>Compiling takes a millisecond, which would otherwise be missing in the frame that first plays a clip. Any thread may ask.</summary>
    public static void Prepare(string property)
    {
        if (property.Split('.', 2) is [var className, var member] && ContentTypes.Find(className, typeof(Component)) is { } type)
        {
            AccessTo(type, member);
        }
    }

    private static Access? AccessTo(Type type, string member) => s_Known.GetOrAdd((type, member), static key => Compile(key.Item1, key.Item2));

    private static bool IsA(Type? type, string className) => type != null && (type.Name == className || IsA(type.BaseType, className));

    private static Access? Compile(Type type, string member)
    {
        var (component, value) = (Expression.Parameter(typeof(Component)), Expression.Parameter(typeof(Vector4)));
        // "Values.Number(_Shine)" gives the parts "Values.Number" and "_Shine", and the steps
        // "Values" and "Number". Without a bracket there is one part, and the last step is a plain
        // member.
        string[] parts = member.TrimEnd(')').Split('(');
        string[] steps = parts[0].Split('.');
        try
        {
            // With a single step nothing is walked, and the holder is the cast component itself.
            var holder = steps[..^1].Aggregate<string, Expression>(Expression.Convert(component, type), Expression.PropertyOrField);
            Expression? name = parts.Length > 1 ? Key(holder.Type.GetMethod("Get" + steps[^1]), parts[1]) : null;
            Expression read = name == null
                ? Expression.PropertyOrField(holder, steps[^1])
                : Expression.Call(holder, "Get" + steps[^1], null, name);
            var (pack, unpack) = Conversions(read.Type);
            var unpacked = Expression.Invoke(unpack, value);
            Expression write = name == null
                ? Expression.Assign(read, unpacked)
                : Expression.Call(holder, "Set" + steps[^1], null, name, unpacked);
            return new Access(
                read.Type == typeof(bool) ? ChannelKind.Flag : ChannelKind.Numbers,
                Expression.Lambda<Func<Component, Vector4>>(Expression.Invoke(pack, read), component).Compile(),
                Expression.Lambda<Action<Component, Vector4>>(write, component, value).Compile());
        }
        catch (Exception problem) when (problem is ArgumentException or InvalidOperationException or AmbiguousMatchException)
        {
            // No such member, one that cannot be written, or one of a type that cannot be mixed: the pose reports the track.
            return null;
        }
    }

    /// <summary>The name as the getter takes it, converted once and not in every frame.</summary>
    private static ConstantExpression Key(MethodInfo? getter, string name) => getter?.GetParameters() is [var parameter]
        ? Expression.Constant(
            Expression.Lambda(Expression.Convert(Expression.Constant(name), parameter.ParameterType)).Compile().DynamicInvoke())
        : throw new ArgumentException("There is no getter that takes a name.", nameof(getter));

    /// <summary>
    /// A float of 0.5 fills all four parts and is read back from X. A mixed bool is true only above
    /// 0.5, and an int is rounded. The last pair fits only Vector4 itself; for another type,
    /// building the write throws and Compile answers null.
    /// </summary>
    private static (Expression Pack, Expression Unpack) Conversions(Type type) =>
        type == typeof(float) ? Pair<float>(x => new Vector4(x), v => v.X)
        : type == typeof(bool) ? Pair<bool>(x => x ? Vector4.One : Vector4.Zero, v => v.X > 0.5f)
        : type == typeof(int) ? Pair<int>(x => new Vector4(x), v => Maths.RoundToInt(v.X))
        : type == typeof(Vector2) ? Pair<Vector2>(x => x.AsVector4(), v => v.AsVector2())
        : type == typeof(Vector3) ? Pair<Vector3>(x => x.AsVector4(), v => v.AsVector3())
        : type == typeof(Colour) ? Pair<Colour>(x => x.ToVector(), v => Colour.FromVector(v))
        : Pair<Vector4>(x => x, v => v);

    private static (Expression, Expression) Pair<T>(Expression<Func<T, Vector4>> pack, Expression<Func<Vector4, T>> unpack) =>
        (pack, unpack);

    /// <summary>
    /// The delegates take the component as an argument, so one compiled pair serves all instances
    /// of its class.
    /// </summary>
    private sealed record Access(ChannelKind Kind, Func<Component, Vector4> Read, Action<Component, Vector4> Write);
}
