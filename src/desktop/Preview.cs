using Zimbler.Presentation;

namespace Desktop;

/// <summary>Shows the templates, shapes or scene that the command line names, in place of the game.</summary>
internal static class Preview
{
    private static readonly Vector2 s_GameTurn = new(35, 0);

    public static void Start(Options options)
    {
        var showcase = new Showcase(options.Lighting);
        if (options.Preview == null)
        {
            Scenes.Load(options.Scene ?? Zimbler.ZimblerGame.FirstScene);
        }

        showcase.Show((options.Preview?.Split(',') ?? []).Select(Showcase.Make), options.Turn ?? (options.From != null ? s_GameTurn : null));
        if (options.From is { } place)
        {
            showcase.LookFrom(place);
        }
    }
}
