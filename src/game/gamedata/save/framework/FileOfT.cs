namespace Zimbler.Data;

/// <summary>A save file with one instance for the whole run.</summary>
public abstract class File<T>(string filename, int noOfFallbacks = 0) : SaveData.File(filename, noOfFallbacks)
    where T : File<T>, new()
{
    private static T? s_Instance;

    static File() => World.OnReset(() => s_Instance = null);

    public static T Instance
    {
        get
        {
            if (s_Instance == null)
            {
                s_Instance = new T();
                s_Instance.OnInstanceCreated();
            }

            return s_Instance;
        }
    }

    /// <summary>The place for work with effects outside the file: the constructor also runs for the blanks that a load tries copies on.</summary>
    protected virtual void OnInstanceCreated()
    {
    }
}
