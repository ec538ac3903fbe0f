namespace Zimbler.Level;

/// <summary>Gives one object a <see cref="SnapRule"/>.</summary>
public sealed class SnapRuleController : Component
{
    public SnapRule? m_SnapRule;
}
