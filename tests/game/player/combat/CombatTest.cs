/*
 * Gives the combat tests a running hero, targets to place before him and short ways to his
 * targeter, cannon, score and markers. Begin comes first, because it starts the run that the
 * distances are measured against. Place adds the position of his feet at that moment to the
 * distance asked for, so a target placed later in a test lies further down the track.
 */
namespace Tests;

/// <summary>A long straight run at 20 units a second, into which the test hangs targets.</summary>
public abstract class CombatTest : HeroTest
{
    protected const int Dash = 0;
    protected const int Bugle = 1;
    protected const int Blaster = 2;

    protected static LockOnTargeter Targeter => Hero.GetComponent<LockOnTargeter>()!;

    protected static ShootingSystem Shooting => Hero.GetComponent<ShootingSystem>()!;

    protected static ProjectileCannon Cannon => Hero.GetComponentInChildren<ProjectileCannon>()!;

    protected static int Score => Hero.ScoreManager.LevelScore;

    protected static int Markers => UIGameElements.TargetGraphicsManager!.ActiveObjectCount;

    protected static TargetHandler[] Locked => [.. Targeter.Targets.Select(lockOn => lockOn.Target!)];

    protected void Begin(int skill = Dash)
    {
        PlayUntilSteering(rows: 40);
        Hero.SetActivatedSkill(skill);
    }

    /// <summary>
    /// Of the position only ahead is relative to the hero. The text in fields goes unchecked into
    /// the JSON of the Dummy, and the child on the LockOn layer points back to its parent through
    /// "..".
    /// </summary>
    protected Dummy Enemy(float ahead, float x = 0f, float y = 7f, string fields = "") => Place<Dummy>($$"""
        { "layer": "Enemy",
          "components": { "Dummy": { {{fields}} }, "ScoreAwarder": {}, "SphereCollider": { "Radius": 0.5, "IsTrigger": true } },
          "children": [{ "layer": "LockOn", "components": { "SphereCollider": { "Radius": 0.2 }, "LockOnHandler": { "m_TargetHandler": ".." } } }] }
        """, new Vector3(x, y, ahead));

    protected TargetHandler Switch(float ahead, string kind = "switch") =>
        Place<TargetHandler>($$"""{ "template": "themes/common/switch/{{kind}}" }""", new Vector3(0f, 6f, ahead));

    /// <summary>Down, so many pixels on, and up again.</summary>
    protected void Flick(float right, float up, float seconds = 0.2f)
    {
        var start = new Vector2(Screen.Width, Screen.Height) / 2f;
        InputFeed.PointerDown(0, start);
        Run(seconds);
        // Move and release fall into the same frame, so the time given is spent wholly before the
        // movement.
        InputFeed.PointerMoved(0, start + new Vector2(right, up));
        InputFeed.PointerUp(0, start + new Vector2(right, up));
        Step();
    }

    private T Place<T>(string json, Vector3 place)
        where T : Component
    {
        SceneObject made = MakeObject(json);
        made.Transform.Position = place + Vector3.UnitZ * Feet.Z;
        return made.GetComponent<T>()!;
    }
}
