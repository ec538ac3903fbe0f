namespace Zimbler.Loading;

/// <summary>Keys for resources.</summary>
public static class ResourceMan
{
    /// <summary>A text that is compared often, so it keeps its hash.</summary>
    public sealed class Context : IAuthoredRecord
    {
        public string toString = "";

        private int m_ToStringHash;

        public void CreateHashes() => m_ToStringHash = toString.GetHashCode();

        public void OnLoaded() => CreateHashes();

        public override bool Equals(object? obj) => obj is Context other && other.m_ToStringHash == m_ToStringHash && other.toString == toString;

        public override int GetHashCode() => m_ToStringHash;

        public override string ToString() => toString;
    }
}
