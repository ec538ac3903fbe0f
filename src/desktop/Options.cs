using System.Globalization;

namespace Desktop;

/// <summary>What the command line asks for. A player needs none of it.</summary>
public sealed class Options
{
    public const string Usage = """
        Options, all for developers:
          --dev                with the developer console: right Alt and 0 opens it
          --size WxH           size of the window in pixels
          --data FOLDER        where saves and the log are kept
          --no-smoothing       no smoothed edges: much faster without a graphics card
          --level NAME         play this course from content/levels, also one that is on no map
          --scene NAME         start with this scene
          --preview PATH,...   show templates or shapes from content/, framed and lit, in place of the game
          --lighting PATH      the lighting asset of the preview
          --turn PITCH,YAW     where the preview's camera looks, in degrees
          --from X,Y,Z         where it stands, in place of framing; with --scene it previews that scene
          --fixed-step         every frame lasts 1/60 s and chance is seeded: each run is the same
          --after S[,S...]     close after the last of these seconds
          --screenshot FILE    save a picture at each of those times (FILE-1.png, ... if several); implies --fixed-step
          --record FILE.wav    save all that is heard; needs no sound device
          --pack FOLDER        write the bundles and their manifest for a server, and open no window
          --stats              print the cost of frames every two seconds
          --witness            after each frame, answer a script's questions on the standard input (see .ci/play-in-window)
        """;

    public (int Width, int Height)? Size { get; private set; }

    public string DataFolder { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Zimbler");

    public bool Dev { get; private set; }

    public bool Smoothing { get; private set; } = true;

    public string? Level { get; private set; }

    public string? Scene { get; private set; }

    public string? Preview { get; private set; }

    public string Lighting { get; private set; } = Zimbler.Presentation.Showcase.Daylight;

    public Vector2? Turn { get; private set; }

    public Vector3? From { get; private set; }

    public bool FixedStep { get; private set; }

    public float[] After { get; private set; } = [];

    public string? Screenshot { get; private set; }

    public string? Record { get; private set; }

    public string? Pack { get; private set; }

    public bool Stats { get; private set; }

    public bool Witness { get; private set; }

    public static bool TryParse(string[] arguments, out Options options, out string problem)
    {
        options = new Options();
        problem = "";
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out string? name))
        {
            try
            {
                options.Take(name, rest);
            }
            catch (FormatException exception)
            {
                problem = $"{name}: {exception.Message}";
                return false;
            }
        }

        if (options.Screenshot != null)
        {
            // Pictures are alike on every monitor.
            options.Size ??= Window.UsualSize;
            options.After = options.After.Length > 0 ? options.After : [0.1f];
        }

        return true;
    }

    private void Take(string name, Queue<string> rest)
    {
        string Text() => rest.TryDequeue(out string? text) ? text : throw new FormatException("a value is missing.");

        float[] Numbers(int? count = null)
        {
            float[] numbers = [.. Text().Split(',', 'x').Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
            return numbers.Length == (count ?? numbers.Length) ? numbers : throw new FormatException($"{count} numbers are needed.");
        }

        switch (name)
        {
            case "--size":
                Size = Numbers(2) is [>= 1 and var width, >= 1 and var height]
                    ? ((int)width, (int)height)
                    : throw new FormatException("a window needs a width and a height.");
                break;
            case "--dev":
                Dev = true;
                break;
            case "--data":
                DataFolder = Text();
                break;
            case "--no-smoothing":
                Smoothing = false;
                break;
            case "--level":
                Level = Text();
                break;
            case "--scene":
                Scene = Text();
                break;
            case "--preview":
                Preview = Text();
                break;
            case "--lighting":
                Lighting = Text();
                break;
            case "--turn":
                Turn = new Vector2(Numbers(2));
                break;
            case "--from":
                From = new Vector3(Numbers(3));
                break;
            case "--fixed-step":
                FixedStep = true;
                break;
            case "--after":
                After = [.. Numbers().Order()];
                break;
            case "--screenshot":
                Screenshot = Text();
                FixedStep = true;
                break;
            case "--record":
                Record = Text();
                break;
            case "--pack":
                Pack = Text();
                break;
            case "--stats":
                Stats = true;
                break;
            case "--witness":
                Witness = true;
                break;
            default:
                throw new FormatException("there is no such option.");
        }
    }
}
