/*
 * Leads the simulated player through a course that uses the lock, the switches and the three
 * skills in turn. Tour is the common path: the journey Along takes a picture at each named moment,
 * while Play runs the same tour without pictures before AssertProved looks at the result. Shots
 * stands apart and pictures one projectile of each kind.
 */
namespace Tests;

public sealed class ProvingSkillsTests() : ProvingTest("skills")
{
    private static LockOnTargeter.LockOn? Lock => Hero.GetComponent<LockOnTargeter>()!.NextToShoot;

    [Journey(EnglishOnly = true)]
    public void Along()
    {
        Player.StartLevel(Course);
        Tour(Picture);
    }

    [Journey(Once = true)]
    public void Shots()
    {
        Player.StartLevel(Course);
        // The player's own gunner is silenced, so that the pictures show just the shots made here.
        Player.Gunner.Shoots = false;
        ProjectileCannon cannon = Hero.GetComponentInChildren<ProjectileCannon>()!;
        Player.PlayUntil(() => Hero.CurrentPlayerPosition.Z > 30f);
        TargetHandler target = SceneObject.FindFirst<SwitchTargetHandler>()!;
        foreach (string kind in new[] { "ProjectileShot", "ProjectileBomb", "ProjectilePaint", "ProjectileSonicBugle" })
        {
            cannon.SetProjectile(kind);
            // The shots follow each other after 0.12 seconds, hence the cooldown is ignored, and
            // ClearAll empties the picture for the next kind.
            cannon.Shoot(target, null, ignoreCoolDown: true);
            Player.Play(0.12f);
            Picture(kind);
            cannon.ClearAll();
        }
    }

    protected override void Play() => Tour(_ => { });

    protected override void AssertProved()
    {
        // Inactive objects are searched too, because a beaten enemy is switched off. Other targets
        // stay and lose their Mark, so nine times false means that nothing was left out.
        IEnumerable<TargetHandler> targets = Scenes.Find(Course)!.Roots.SelectMany(root => root.GetInterfacesInChildren<TargetHandler>(true));
        Assert.Equal(Enumerable.Repeat(false, 9), targets.Select(target => target is EnemyHandler enemy ? enemy.GetObject!.ActiveSelf : target.Transform.Find("Mark")!.SceneObject.ActiveSelf));
        Assert.Equal([0, 0, 3], Hero.ScoreManager.EnemyShotTiers);
    }

    private void Tour(Action<string> see)
    {
        // Waits for the moment and then plays on a little, so that what it set off can be seen. A
        // moment that is true at once leaves just the wait.
        void SeeAfter(Func<bool> moment, float seconds, string name)
        {
            Player.PlayUntil(moment, name);
            Player.Play(seconds);
            see(name);
        }

        SeeAfter(() => Lock?.Tier == 1, 0.3f, "locked");
        SeeAfter(() => Lock?.Tier == 2, 0.3f, "ripening");
        // Without this the gunner could use up the lock before it is ripe.
        Player.Gunner.Shoots = false;
        SeeAfter(() => Lock?.Tier == 3, 0.25f, "ripe");
        Player.Gunner.Shoots = true;
        SeeAfter(() => Lock == null, 0.12f, "shot");
        SeeAfter(() => Hero.ScoreManager.LevelScore > 0, 0.12f, "popped");
        SeeAfter(() => Track.RowCurrentIndex == 6, 0.6f, "a switch thrown");

        Hero.SetActivatedSkill(1);
        SeeAfter(() => Track.RowCurrentIndex == 10, 0.3f, "for the bugle");
        SeeAfter(() => Time.Scale < 1f, 0.5f, "bugle");
        SeeAfter(() => true, 0.55f, "volley");

        Player.PlayToRow(14);
        Hero.SetActivatedSkill(2);
        Player.Gunner.Shoots = false;
        SeeAfter(() => !Hero.ActivatedSkill.CoolDown, 0.4f, "gathering");
        SeeAfter(() => true, 0.5f, "beam");

        Player.PlayToRow(21);
        Hero.SetActivatedSkill(0);
        Player.Drag(new Vector2(0.5f, 0.3f), new Vector2(0f, 0.2f), seconds: 0.15f);
        Assert.True(Hero.InDash);
        SeeAfter(() => true, 0.3f, "dash");
        Player.PlayToFinish();
    }
}
