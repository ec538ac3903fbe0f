namespace SaveData;

public abstract partial class File
{
    private const int BlockSize = 512;

    // Set by a load that met a copy which must survive and could not be put out of the way.
    private bool m_IsWriteProtected;
    private bool m_LoadReplacedState;
    private List<(bool Force, Action<bool>? Completion)>? m_HeldSaves;

    /// <summary>Runs a change of several steps that must reach the disk whole: every save asked for meanwhile follows when it is done.</summary>
    public void ChangeAsOne(Action change)
    {
        if (m_HeldSaves != null)
        {
            change();
            return;
        }

        var held = m_HeldSaves = [];
        try
        {
            change();
        }
        finally
        {
            m_HeldSaves = null;
            held.ForEach(save => Save(save.Force, save.Completion));
        }
    }

    /// <summary>
    /// Writes the local copy inside the call, if anything has changed or when forced; the upload waits its turn. The
    /// completion comes when that is answered, and gets true if the state is on this device's disk.
    /// </summary>
    public void Save(bool force = false, Action<bool>? completion = null)
    {
        if (m_HeldSaves != null)
        {
            m_HeldSaves.Add((force, completion));
            return;
        }

        Logger.Info($"Trying to save... - Stack Trace: [{CallStack()}]");
        if (force || IsDirty || Providers.IsStale || m_IsLoading)
        {
            TimeUtils.Run(DoSave(force: false, stream: null, useProviders: true, completion));
            return;
        }

        s_Log.WriteWarning($"Save is not dirty and not forced! - Stack Trace: [{CallStack()}]");
        completion?.Invoke(true);
    }

    /// <summary>Writes what has changed inside the call, without waiting for an upload: there may be no next frame.</summary>
    public void SaveBeforeQuit()
    {
        if (IsValid && !m_IsLoading && IsDirty)
        {
            Attempt(() => Write(stream: null, useProviders: true));
        }

        Providers.Flush();
    }

    /// <summary>Overwrites the copies with the defaults.</summary>
    public void Delete()
    {
        Reset();
        IsDirty = true;
        (m_IsWriteProtected, m_LoadTrouble) = (false, SaveTrouble.None);
        Providers.ForEach(provider => provider.IsHeldBack = false);
        TimeUtils.Run(DoSave(force: false, stream: null, useProviders: true, completion: null));
    }

    /// <summary>The routine behind <see cref="Save"/>. Here, forcing means that the upload does not wait its turn.</summary>
    public IEnumerator<Wait> DoSave(bool force, Stream? stream, bool useProviders, Action<bool>? completion)
    {
        // Writing now would overwrite the very copies that are being fetched.
        if (m_IsLoading)
        {
            s_Log.WriteWarning("Attempting to save while previous process is incomplete");
            yield return Wait.Until(() => !m_IsLoading);
            if (m_LoadReplacedState)
            {
                completion?.Invoke(false);
                yield break;
            }
        }

        bool saved = Attempt(() => Write(stream, useProviders));
        m_LastSaveFailed = !saved;
        if (saved)
        {
            if (force)
            {
                Providers.Flush();
            }

            for (Func<bool> isUploaded = Providers.WatchWorkSoFar(); !isUploaded();)
            {
                yield return Wait.NextFrame;
            }

            Attempt(() => SelfAndMembers().ForEach(file => file.PostSave()));
            OnSaveSucceeded();
        }

        completion?.Invoke(saved);
    }

    private protected virtual void OnSaveSucceeded()
    {
    }

    private protected virtual void OnSaveFailed(string reason)
    {
    }

    private bool ReportFailure(string reason)
    {
        OnSaveFailed(reason);
        return false;
    }

    private bool Write(Stream? stream, bool useProviders)
    {
        if (m_IsWriteProtected)
        {
            Logger.ErrorOnce($"[SaveFile] \"{Filename}\" is not saved: that would overwrite a copy which this game could not read.");
            return false;
        }

        List<File> files = SelfAndMembers();
        files.ForEach(file => file.PreSave());

        var payload = new MemoryStream();
        var crc = new CRC();
        if (!files.TrueForAll(file => file.Version != null && file.Serialiser.Serialise(file, file.Version, payload, crc)))
        {
            return ReportFailure("Failed to serialize");
        }

        payload.CopyTo(stream ?? Stream.Null, BlockSize, fromStart: true);
        if (useProviders && !WriteCopies([.. new Header(crc, Time.UtcNow.ToUnixTime()).ToBytes(), .. payload.ToArray()]))
        {
            return false;
        }

        // Clean from here, not from the end of the upload: what changes meanwhile is still unsaved.
        files.ForEach(file => file.IsDirty = false);

        // The next start reads the composite and not a member's own copies, so the composite still owes this change.
        Composite?.IsDirty = true;
        return true;
    }

    private bool WriteCopies(byte[] copy)
    {
        foreach (FileProvider provider in Providers)
        {
            using Stream target = provider.GetProcessedWriteStream(Filename);
            target.Write(copy, 0, copy.Length);
        }

        string digest = SaveDigests.Of(copy);
        if (!Digests.Announce(digest) || !Providers.Save(Filename))
        {
            return false;
        }

        Digests.ConfirmSaved(digest);
        return true;
    }
}
