using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Base of objects, components and assets. Once destroyed, one equals <c>null</c>;
/// <c>is null</c>, <c>?.</c> and <c>??</c> do not see that.
/// </summary>
public abstract class EngineObject
{
    private static int s_LastId;

    /// <summary>Never 0, and greater for what was made later.</summary>
    public int Id { get; } = Interlocked.Increment(ref s_LastId);

    public virtual string Name { get; set; } = "";

    internal bool IsDestroyed { get; set; }

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public sealed override bool Equals([NotNullWhen(true)] object? obj) => ReferenceEquals(this, obj);

    public sealed override int GetHashCode() => Id;

    public override string ToString() => $"{Name} ({GetType().Name})";
}
