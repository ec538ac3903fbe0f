using System.Diagnostics;

// A namespace of its own keeps this name from clashing with System.IO.File everywhere else.
namespace SaveData;

/// <summary>
/// One piece of the player's state, with a copy at each of its providers. Nothing is saved by itself:
/// change values, then call <see cref="Save"/>. Every completion is called exactly once.
/// </summary>
public abstract partial class File
{
    private static readonly Log s_Log = Log.Create("SaveFile");

    private readonly string m_Filename;
    private readonly SavedLayout m_Layout;
    private bool m_IsDirty;
    private bool m_IsLoading;
    private bool m_LastSaveFailed;
    private SaveTrouble m_LoadTrouble;
    private SaveDigests? m_Digests;

    protected File(string filename, int noOfFallbacks)
    {
        m_Filename = filename;
        m_Layout = SavedLayout.Of(GetType());
        NoOfFallbacks = noOfFallbacks;
        CurrentFileFallback = Preferences.GetInt(FallbackKey);
        if (Version == null)
        {
            s_Log.WriteError($"Incorrect number of versions for Save File {GetType().Name} (0, expected 1)");
        }
    }

    public Serialiser Serialiser { get; } = new BinarySerialiser();

    public FileProviderList Providers { get; } = [];

    public VersionAttribute? Version => m_Layout.Version;

    /// <summary>The version of the last copy that was read, for <see cref="PostLoad"/> to bring old data up to date.</summary>
    public VersionAttribute? LoadedVersion { get; private set; }

    /// <summary>False until the first load has ended, well or not, or the file was reset.</summary>
    public bool IsValid { get; private set; }

    public bool IsBusy => m_IsLoading || Providers.Busy;

    /// <summary>What went wrong in the last load and in the last save.</summary>
    public SaveTrouble Trouble => m_LoadTrouble == SaveTrouble.NewerGame || !m_LastSaveFailed ? m_LoadTrouble : m_LoadTrouble | SaveTrouble.NotSaved;

    /// <summary>False while nothing would reach the disk, as far as is known.</summary>
    public bool CanSave => !m_IsWriteProtected && !m_LastSaveFailed;

    public int NoOfFallbacks { get; }

    public int CurrentFileFallback { get; private set; }

    public string Filename => CurrentFileFallback == 0 ? m_Filename : $"{m_Filename}-{CurrentFileFallback}";

    /// <summary>The file's own flag, or a new value in one of its own <see cref="Variable"/> fields.</summary>
    public virtual bool IsDirty
    {
        get => m_IsDirty || Cells.Any(cell => cell.IsDirty);
        set
        {
            m_IsDirty = value;
            if (!value)
            {
                foreach (Variable cell in Cells)
                {
                    cell.IsDirty = false;
                }
            }
        }
    }

    /// <summary>The composite whose payload holds this file.</summary>
    internal File? Composite { get; set; }

    private IEnumerable<Variable> Cells => m_Layout.Cells.Select(cell => cell.GetValue(this)).OfType<Variable>();

    private string FallbackKey => "SaveFileFallback-" + m_Filename;

    private SaveDigests Digests => m_Digests ??= new SaveDigests(Filename);

    /// <summary>Puts the saved fields back to their defaults. A derived file clears what its readonly fields hold.</summary>
    public virtual void Reset()
    {
        SavedLayout.Reset(this);
        IsValid = true;
    }

    public void NextFallback()
    {
        if (NoOfFallbacks > 0)
        {
            UseFallback((CurrentFileFallback + 1) % (NoOfFallbacks + 1));
            Preferences.SetInt(FallbackKey, CurrentFileFallback);
            Preferences.Save();
        }
    }

    protected virtual void PreSave() => NextFallback();

    protected virtual void PostSave()
    {
    }

    protected virtual void PreLoad()
    {
    }

    protected virtual void PostLoad()
    {
    }

    /// <summary>Stores a value in a plain saved field.</summary>
    protected void Set<TValue>(ref TValue field, TValue value)
    {
        field = value;
        IsDirty = true;
    }

    /// <summary>The record under an id of a saved map; an unknown id gets a blank one.</summary>
    protected TRecord RecordOf<TRecord>(OrderedDictionary<string, TRecord> records, string id)
        where TRecord : new()
    {
        if (!records.TryGetValue(id, out TRecord? record))
        {
            records[id] = record = new TRecord();
            IsDirty = true;
        }

        return record;
    }

    /// <summary>The files that follow this one's own fields in a payload of the given version.</summary>
    private protected virtual IReadOnlyList<File> MembersAt(VersionAttribute version) => [];

    /// <summary>The nearest callers, on one line.</summary>
    private protected static string CallStack() => string.Join(" < ", new StackTrace(2).GetFrames().Take(3)
        .Select(frame => frame.GetMethod())
        .Select(method => $"{method?.DeclaringType?.Name}.{method?.Name}"));

    // A hook or a cipher that throws must not leave the caller waiting for ever.
    private static bool Attempt(Func<bool> step)
    {
        try
        {
            return step();
        }
        catch (Exception exception)
        {
            Logger.Exception(exception);
            return false;
        }
    }

    private static bool Attempt(Action step) => Attempt(() =>
    {
        step();
        return true;
    });

    private List<File> SelfAndMembers() => Version == null ? [this] : [this, .. MembersAt(Version)];

    private void UseFallback(int slot)
    {
        CurrentFileFallback = slot;
        m_Digests = null;
    }
}
