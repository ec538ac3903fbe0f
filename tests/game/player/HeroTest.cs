using System.Text.Json;

namespace Tests;

/// <summary>The whole game, with a small track in place of the first level.</summary>
public abstract class HeroTest : GameTest
{
    /// <summary>What the hero has announced since the first jump.</summary>
    protected List<PlayerController.eAction> Actions { get; } = [];

    protected static CameraController Cameras => CameraController.Instance;

    protected static Vector3 Feet => Hero.ModelPosition.Position;

    protected static Row[] Straight(int rows) => [.. Enumerable.Repeat(new Row(), rows)];

    /// <summary>A solid or a volume that belongs to no row.</summary>
    protected static BoxCollider Block(Vector3 centre, Vector3 size, int layer, string tag = "")
    {
        BoxCollider block = Spawn<BoxCollider>();
        block.Transform.Position = centre;
        block.Size = size;
        block.SceneObject.Layer = layer;
        block.SceneObject.Tag = tag;
        return block;
    }

    /// <summary>Plays up to the first jump from a start line that is followed by these rows, at 20 units a second.</summary>
    protected void Play(params Row[] rows)
    {
        var level = new
        {
            name = "Level Data",
            components = new { LevelRoot = new { m_MenuAutomatically = true } },
            children = rows.Prepend(new Row("StartLine")).Select(Describe),
        };
        AddFile("levels/solarsystem01-world1-level0.scene", JsonSerializer.Serialize(new { objects = new[] { level } }));
        Boot();
        RunUntil(GameController.State.Intro);
        Hero.GameMinVelocity = 20f;
        RunUntil(() => Hero.GameRunning);
        Hero.CharacterActionCallback += Actions.Add;
    }

    /// <summary>Plays on until the player is in control.</summary>
    protected void PlayUntilSteering(int rows = 12)
    {
        Play(Straight(rows));
        RunUntil(() => !Hero.StopPlayerInput);
    }

    protected void RunUntil(PlayerController.eAction action, float dt = FrameTime)
    {
        int before = Actions.Count;
        RunUntil(() => Actions.IndexOf(action, before) >= 0, dt: dt);
    }

    private static object Describe(Row row, int index) => new
    {
        name = $"Rows {index:00}",
        position = new[] { 0f, row.Height, index * RowData.Depth },
        components = new { ManualRow = new { } },
        children = new[] { row.Platform }.OfType<string>().Select(platform => new
        {
            position = new[] { row.X, 0f, 0f },
            components = new { PlatformReference = new { m_ReferencedTypeName = platform } },
        }),
    };

    /// <param name="Platform">The name of the theme's record; nothing leaves a gap.</param>
    protected sealed record Row(string? Platform = "Normal", float X = 0f, float Height = 0f);
}
