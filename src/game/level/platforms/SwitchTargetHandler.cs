namespace Zimbler.Level;

/// <summary>A switch to shoot. What it works listens for its trigger "Death".</summary>
public sealed class SwitchTargetHandler : TargetHandler
{
    public override void Hit(int damage)
    {
        base.Hit(damage);
        QuestManager.LevelQuestLog.LogInteractObject(QuestInteractXObjects.eObjectType.Switch);
    }
}
