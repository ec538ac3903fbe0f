namespace Zimbler.Foundation;

/// <summary>Ancestry.</summary>
public static class QzTransformExtensions
{
    /// <summary>Everything descends from nothing; nothing descends from itself.</summary>
    public static bool IsDescendantOf(this Transform self, Transform? target) =>
        target == null || (self != target && self.IsChildOf(target));
}
