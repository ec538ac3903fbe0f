using Zimbler.Data;
using Zimbler.Economy;
using Zimbler.Level;
using Zimbler.Lifecycle;
using Zimbler.Player;
using Zimbler.Presentation;

namespace Desktop;

/// <summary>
/// The eyes of a script that plays with real mouse and keys. Between two frames it answers each line of the standard input with
/// one line, until an empty one lets the game go on. It only looks, and a slow script misses nothing.
/// </summary>
internal static class Witness
{
    public static void AnswerQuestions()
    {
        while (Console.ReadLine() is { Length: > 0 } question)
        {
            // The libraries write to the same output.
            Console.WriteLine($"= {Answer(question.Split(' ', 2))}");
        }
    }

    private static string Answer(string[] question) => GameController.Instance == null ? "" : question switch
    {
        ["screen"] => $"{GameController.Instance.state} {UIManager.Instance.TopPanel?.GetType().Name}",
        ["way"] => Way(),
        ["where", var name] => Where(name),
        ["progress"] => FormattableString.Invariant($"story {GameProgress.GetCheckpoint(0)} coins {Wallet.CurrencyCoins}"),
        _ => "",
    };

    /// <summary>While he can be steered: his row, and how far to the right he and the next plate are, in pixels of a drag.</summary>
    private static string Way()
    {
        PlayerController hero = PlayerController.Instance;
        if (hero == null || !hero.GameRunning || hero.StopPlayerInput)
        {
            return "";
        }

        GeneratedTrackManager track = GeneratedTrackManager.Instance;
        PlatformReference? plate = track.RowNext.m_Instance?.GetComponentInChildren<PlatformReference>();
        return $"{track.RowCurrentIndex} {Drag(hero.CurrentLane)} {(plate == null ? "gap" : Drag(plate.Transform.Position.X))}";

        static string Drag(float x) => FormattableString.Invariant($"{(int)(x * Screen.Width / DragOneToOneControlScheme._moveScalar)}");
    }

    /// <summary>The pixel, from the top left, of a button or of a thing in the scene.</summary>
    private static string Where(string name)
    {
        List<Component> all = [];
        SceneObject.FindAll(all);
        Vector2? pixel = all.Find(thing => thing is Control or Collider && thing.IsActiveAndEnabled && thing.SceneObject.Name == name) switch
        {
            Control control => Canvas.PixelsOf(control.Transform).Centre,
            Collider collider => all.OfType<Camera>()
                .Where(camera => camera.IsActiveAndEnabled && camera.Target == null && camera.Mask.Contains(collider.SceneObject.Layer))
                .MaxBy(camera => camera.Order)?.WorldToScreen(collider.Bounds.Centre).AsVector2(),
            _ => null,
        };
        return pixel is { } at && Screen.SafeArea.Contains(at) ? $"{(int)at.X} {(int)(Screen.Height - at.Y)}" : "";
    }
}
