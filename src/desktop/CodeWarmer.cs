using System.Reflection;
using System.Runtime.CompilerServices;

namespace Desktop;

/// <summary>
/// The runtime compiles a method when it is first called, which costs a first death or a first popup several frames' time.
/// This has it compile them all on another core while the game boots. It runs none of them.
/// </summary>
public static class CodeWarmer
{
    private const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    // The tables that tell what a module calls of others, and which generic methods it calls for which types.
    private const int MemberReferences = 0x0A;
    private const int MethodSpecifications = 0x2B;

    public static void Start(params Assembly[] assemblies) => PatientWork.Start(() =>
    {
        try
        {
            Compile(assemblies);
        }
        catch (Exception exception)
        {
            // A later runtime may refuse a method. It then compiles the rest when that is called.
            World.Post(() => Logger.Warning($"[CodeWarmer] {exception.Message}"));
        }
    });

    private static void Compile(Assembly[] assemblies)
    {
        foreach (Type type in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters))
        {
            foreach (MethodBase method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            {
                if (!method.ContainsGenericParameters && HasBody(method))
                {
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
                }
            }
        }

        foreach (Module module in assemblies.Select(assembly => assembly.ManifestModule))
        {
            foreach (MethodBase method in GenericCalls(module, MemberReferences).Concat(GenericCalls(module, MethodSpecifications)))
            {
                Type[] types = [.. method.DeclaringType!.GetGenericArguments(), .. method.IsGenericMethod ? method.GetGenericArguments() : []];
                RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(types, type => type.TypeHandle));
            }
        }
    }

    /// <summary>A list of our own structures is compiled anew for each of them.</summary>
    private static IEnumerable<MethodBase> GenericCalls(Module module, int table)
    {
        for (int row = 1; ; row++)
        {
            MemberInfo? called;
            try
            {
                called = module.ResolveMember((table << 24) + row);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (Exception problem) when (problem is ArgumentException or BadImageFormatException)
            {
                // Within generic code the types are open.
                continue;
            }

            if (called is MethodBase { ContainsGenericParameters: false } method && (method.IsGenericMethod || method.DeclaringType!.IsGenericType) && HasBody(method))
            {
                yield return method;
            }
        }
    }

    // Asking for the body itself would copy it.
    private static bool HasBody(MethodBase method) =>
        (method.Attributes & (MethodAttributes.Abstract | MethodAttributes.PinvokeImpl)) == 0
        && (method.MethodImplementationFlags & (MethodImplAttributes.InternalCall | MethodImplAttributes.Runtime)) == 0;
}
