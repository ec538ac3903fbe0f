namespace Engine;

/// <summary>
/// Long work that no frame waits for, on a thread of its own. It has the usual priority: one that has to stand back while it
/// holds the C library's or the system's lock for memory keeps a frame waiting for as long.
/// </summary>
public static class PatientWork
{
    public static void Start(string name, Action work) => new Thread(() => work()) { Name = name, IsBackground = true }.Start();
}
