using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Long work that no frame waits for, on a thread that leaves the cores to those that draw.</summary>
public static class PatientWork
{
    private const int Patience = 10;

    public static void Start(string name, Action work)
    {
        new Thread(Run) { Name = name, IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

        void Run()
        {
            // Here .NET takes no notice of priorities, and the system's call is for the calling thread alone.
            if (OperatingSystem.IsLinux())
            {
                _ = Nice(Patience);
            }

            work();
        }
    }

    [DllImport("libc", EntryPoint = "nice")]
    private static extern int Nice(int steps);
}
