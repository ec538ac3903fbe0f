using System.Runtime;
using Zimbler;
using Zimbler.Level;

namespace Desktop;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        // The runtime needs a while for some thousand classes, and has idle cores for that now.
        Task.Run(typeof(ZimblerGame).Assembly.GetTypes);

        if (arguments.Any(argument => argument is "--help" or "-h"))
        {
            Console.WriteLine(Options.Usage);
            return 0;
        }

        if (!Options.TryParse(arguments, out var options, out string problem))
        {
            Console.Error.WriteLine($"{problem}\n\n{Options.Usage}");
            return 2;
        }

        FolderContentSource content;
        try
        {
            content = FolderContentSource.NearProgram();
        }
        catch (DirectoryNotFoundException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }

        if (options.Pack != null)
        {
            return Packing.Run(content, options.Pack);
        }

        using DataFolderLock? ownFolder = DataFolderLock.TryTake(options.DataFolder);
        if (ownFolder == null)
        {
            Console.Error.WriteLine($"The game is already running on the data folder {options.DataFolder} (--data names another).");
            return 1;
        }

        // Idle cores compile ahead what the last start needed.
        ProfileOptimization.SetProfileRoot(options.DataFolder);
        ProfileOptimization.StartProfile("start.profile");

        if (options.Level != null && CourseLevels.NamesIn(content.List()).ToArray() is var levels && !levels.Contains(options.Level))
        {
            Console.Error.WriteLine($"There is no level '{options.Level}'. These are in content/levels:\n  {string.Join("\n  ", levels)}");
            return 2;
        }

        using var session = new Session(options, content);
        session.Run();
        return 0;
    }
}
