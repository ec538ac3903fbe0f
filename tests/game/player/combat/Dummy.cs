namespace Tests;

/// <summary>An enemy to the targeter, which notes what strikes it.</summary>
public sealed class Dummy : EnemyHandler
{
    public List<int> Damage { get; } = [];

    public override bool CanBeTargeted => !m_Hit && Transform.Position.Z > PlayerController.Instance.CurrentPlayerPosition.Z;

    public override void Hit(int damage)
    {
        Damage.Add(damage);
        m_Hit = !m_MultiHit;
    }
}
