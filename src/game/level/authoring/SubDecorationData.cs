namespace Zimbler.Level;

/// <summary>Which small decorations belong around a large one.</summary>
public sealed class SubDecorationData : Asset
{
    public SubDecorationRule[] DecorationRules = [];

    public enum ObjectTarget
    {
        SingleObject,
        ObjectGroup,
    }

    public enum DecorationDensity
    {
        Sparse,
        Low,
        Medium,
        High,
        Ridiculous,
    }

    public sealed class SubDecorationRule
    {
        public float OuterRadius;
        public float InnerRadius;
        public ObjectTarget Target;

        /// <summary>The identifier of a record or of a group.</summary>
        public string Object = "";
        public DecorationDensity Density;
    }
}
