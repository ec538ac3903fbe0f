/*
 * Plays two roles, told apart by the first argument. Started by hand, it picks journeys and
 * variants, empties their folders, starts itself once per variant with --walk, waits, and turns
 * the pictures into sheets. Started with --walk, it walks the named journeys in one variant and
 * saves the pictures. The two sides share only the folders and the exit code.
 */
using System.Diagnostics;

namespace Album;

/// <summary>Has the journeys walked, by a process with its own window for each variant, and then makes their contact sheets.</summary>
internal static class Program
{
    private const string Usage = """
        tools/album [FILTER...] [--pt] [--wide | --tall] [--list]
          FILTER           part of a journey's name, such as Popup.RateMe; all journeys if there is none
          --pt             in Portuguese as well
          --wide, --tall   only this shape
          --list           only name the journeys
        """;

    private const string Folder = "artifacts/album";
    private const string WalkOption = "--walk";

    private static int Main(string[] arguments)
    {
        if (arguments is [WalkOption, var variant, .. var names])
        {
            using var photographer = new Photographer(Variant.Parse(variant));
            // Count walks every journey even after one has failed, where Any would stop at the
            // first failure. Names must match exactly here, unlike the filters.
            return Journeys.All.Where(journey => names.Contains(journey.Name)).Count(journey => !photographer.Walk(journey, FolderOf(journey))) > 0 ? 1 : 0;
        }

        string[] options = [.. arguments.Where(argument => argument.StartsWith('-'))];
        string[] filters = [.. arguments.Except(options)];
        // --help is not among the known options, so it ends up here as well, but exits with 0
        // instead of 2.
        if (options.Except(["--pt", "--wide", "--tall", "--list"]).Any())
        {
            Console.WriteLine(Usage);
            return options.Contains("--help") ? 0 : 2;
        }

        // A journey needs to match only one of the filters, in upper or lower case.
        Journey[] chosen = [.. Journeys.All.Where(journey =>
            filters.Length == 0 || filters.Any(filter => journey.Name.Contains(filter, StringComparison.OrdinalIgnoreCase)))];
        if (chosen.Length == 0)
        {
            Console.Error.WriteLine("No journey has such a name. --list names them.");
            return 1;
        }

        if (options.Contains("--list"))
        {
            Array.ForEach(chosen, journey => Console.WriteLine(journey.Name));
            return 0;
        }

        // Each shape option shuts out the other shape. Giving both leaves no variant, so no walker
        // starts and Make returns 1.
        return Make(chosen, Variant.All.Where(variant =>
            (!variant.Portuguese || options.Contains("--pt")) && !options.Contains(variant.Tall ? "--wide" : "--tall")));
    }

    private static string FolderOf(Journey journey) => Path.Join(Folder, journey.Name);

    private static int Make(Journey[] journeys, IEnumerable<Variant> variants)
    {
        foreach (string folder in journeys.Select(FolderOf))
        {
            // Creating the folder first lets the deletion succeed even when there was none. It
            // must be empty again, or old pictures and sheets would be read as pictures of this
            // run.
            Directory.CreateDirectory(folder).Delete(recursive: true);
            Directory.CreateDirectory(folder);
        }

        // The walkers all start before the first wait, so they run side by side. A variant that
        // none of the journeys has gets no process. The assembly's path comes first because the
        // dotnet host expects it there.
        List<Process> walkers = [..
            from variant in variants
            let names = journeys.Where(journey => journey.Variants.Contains(variant)).Select(journey => journey.Name).ToArray()
            where names.Length > 0
            select Process.Start(Environment.ProcessPath!, [typeof(Program).Assembly.Location, WalkOption, variant.ToString(), .. names])];
        walkers.ForEach(walker => walker.WaitForExit());

        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Sheets are made only after every walker has ended, and even if one failed, since its
        // last picture can show where.
        var sheets = new ContactSheets();
        foreach (string sheet in journeys.SelectMany(journey => sheets.Write(FolderOf(journey))))
        {
            Console.WriteLine(Path.GetFullPath(sheet));
        }

        if (walkers.Count == 0 || walkers.Exists(walker => walker.ExitCode != 0))
        {
            Console.Error.WriteLine("Not every journey came to a good end.");
            return 1;
        }

        return 0;
    }
}
