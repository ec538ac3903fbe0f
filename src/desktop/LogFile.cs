namespace Desktop;

/// <summary>Writes the log to log.txt in the data folder, keeping the last run's, and errors to the terminal as well.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly TextWriter? m_Writer;

    public LogFile(string folder)
    {
        string path = Path.Combine(folder, "log.txt");
        try
        {
            Directory.CreateDirectory(folder);
            if (File.Exists(path))
            {
                BusyFile.WhenFree(() => File.Move(path, Path.Combine(folder, "log-previous.txt"), overwrite: true));
            }

            m_Writer = TextWriter.Synchronized(new StreamWriter(path) { AutoFlush = true });
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Tell($"[LogFile] No log is kept: {exception.Message}");
        }

        Logger.Logged += Write;
        AppDomain.CurrentDomain.UnhandledException += OnCrash;
    }

    public void Dispose()
    {
        Logger.Logged -= Write;
        AppDomain.CurrentDomain.UnhandledException -= OnCrash;
        Guarded(() => m_Writer?.Dispose());
    }

    /// <summary>A full disk is no reason to end the game.</summary>
    private static void Guarded(Action write)
    {
        try
        {
            write();
        }
        catch (IOException exception)
        {
            Tell($"[LogFile] {exception.Message}");
        }
    }

    private static void Tell(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The terminal was closed, and the game goes on without it.
        }
    }

    private void OnCrash(object sender, UnhandledExceptionEventArgs crash) => Write(new LogEntry(LogLevel.Error, $"{crash.ExceptionObject}", null));

    private void Write(LogEntry entry)
    {
        string line = $"{DateTime.Now:HH:mm:ss.fff} {entry.Level}: {entry.Message}";
        Guarded(() => m_Writer?.WriteLine(line));
        if (entry.IsError)
        {
            Tell(line);
        }
    }
}
