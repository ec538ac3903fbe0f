namespace Engine;

/// <summary>
/// Long work that no frame waits for, on a thread of its own. It has the usual priority: with a low one single frames took three
/// times as long, presumably because it held a lock for memory while it stood back.
/// </summary>
public static class PatientWork
{
    public static void Start(string name, Action work) => new Thread(() => work()) { Name = name, IsBackground = true }.Start();
}
