using System.Runtime;

namespace Desktop;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is ["--help" or "-h"])
        {
            Console.WriteLine(Options.Usage);
            return 0;
        }

        if (!Options.TryParse(arguments, out var options, out string problem))
        {
            Console.Error.WriteLine($"{problem}\n\n{Options.Usage}");
            return 2;
        }

        if (!Window.HasDisplay)
        {
            Console.Error.WriteLine("There is no display to open the window on. ./play starts a virtual one.");
            return 1;
        }

        // Idle cores compile ahead what the last start needed.
        ProfileOptimization.SetProfileRoot(options.DataFolder);
        ProfileOptimization.StartProfile("start.profile");

        using var session = new Session(options);
        session.Run();
        return 0;
    }
}
