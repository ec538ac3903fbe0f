namespace SaveData;

public abstract partial class File
{
    private enum Outcome
    {
        NoCopy,
        Good,
        Bad,
        NewerLayout,
    }

    /// <summary>Whether a lone copy may end in bytes that nobody reads.</summary>
    private protected virtual bool AllowsSurplus => false;

    /// <summary>
    /// Reads the newest intact copy. The completion gets false when there were copies and none was good (the file is
    /// then reset, and valid), or when another save or load is under way.
    /// </summary>
    public void Load(Action<bool>? completion = null) => TimeUtils.Run(DoLoad(completion, force: false));

    public IEnumerator<Wait> DoLoad(Action<bool>? completion, bool force)
    {
        if (IsBusy)
        {
            s_Log.WriteWarning("Attempting to load while previous process is incomplete");
            if (!force)
            {
                completion?.Invoke(false);
                yield break;
            }
        }

        m_IsLoading = true;
        (m_IsWriteProtected, m_LoadTrouble) = (false, SaveTrouble.None);
        Attempt(PreLoad);

        var outcome = Outcome.NoCopy;
        for (int slotsTried = 0; slotsTried <= NoOfFallbacks; slotsTried++)
        {
            Providers.Load(Filename);
            while (Providers.Busy)
            {
                yield return Wait.NextFrame;
            }

            // After an exception nobody knows what the copies are worth, so they stay as they are.
            var found = Outcome.Bad;
            bool searched = Attempt(() => { found = ReadBestCopy(); });
            m_IsWriteProtected |= !searched;
            outcome = found == Outcome.NoCopy ? outcome : found;
            if (outcome != Outcome.Bad)
            {
                break;
            }

            UseFallback(CurrentFileFallback == 0 ? NoOfFallbacks : CurrentFileFallback - 1);
        }

        // A game that starts from nothing must not overwrite what may be the player's only copy.
        Providers.ForEach(provider => provider.IsHeldBack = provider.WasUnreachable && outcome != Outcome.Good);

        bool success = outcome != Outcome.Bad;
        List<File> unfinished = SelfAndMembers();
        if (outcome == Outcome.Bad)
        {
            Logger.Warning($"[SaveFile] No copy of \"{Filename}\" could be read; it starts from its defaults.");
            NoteLoadTrouble(SaveTrouble.Reset);
            Attempt(Reset);
        }
        else if (outcome == Outcome.NoCopy && unfinished.Count > 1)
        {
            yield return Wait.For(LoadMembersByThemselves(memberLoaded => success &= memberLoaded));
            unfinished = [this];
        }

        (m_IsLoading, m_LoadReplacedState) = (false, outcome != Outcome.NoCopy);
        unfinished.ForEach(file => file.FinishLoad());
        completion?.Invoke(success);
    }

    /// <summary>Chooses among copies that differ: the newest, and of two equally new the later provider's.</summary>
    protected virtual ConflictFile ResolveLoadConflict(IReadOnlyList<ConflictFile> candidates) =>
        candidates.OrderBy(candidate => candidate.Timestamp).Last();

    // Before there was a composite, each file had copies of its own.
    private IEnumerator<Wait> LoadMembersByThemselves(Action<bool> onMemberLoaded)
    {
        IReadOnlyList<File> members = MembersAt(new VersionAttribute(0, 0, 1));
        while (members.Any(member => member.IsBusy))
        {
            yield return Wait.NextFrame;
        }

        foreach (File member in members)
        {
            member.Load(onMemberLoaded);
        }

        while (members.Any(member => member.m_IsLoading))
        {
            yield return Wait.NextFrame;
        }
    }

    private void FinishLoad()
    {
        IsValid = true;
        Attempt(PostLoad);
        IsDirty = false;
    }

    /// <summary>Tries the copy on blank objects first, so that a bad one leaves no trace in the real ones.</summary>
    private Outcome Read(ConflictFile copy, bool isOnlyCandidate)
    {
        var crc = new CRC();
        Outcome trial = ReadPayload(copy, crc, file => (File)Activator.CreateInstance(file.GetType())!);
        if (trial != Outcome.Good)
        {
            return trial;
        }

        bool hasSurplus = crc.Length < copy.CRC.Length;
        if (crc != copy.CRC && !(hasSurplus && isOnlyCandidate && AllowsSurplus))
        {
            return Outcome.Bad;
        }

        // Reading merges, and a reload may bring another player's state.
        if (IsValid)
        {
            Reset();
        }

        return ReadPayload(copy, new CRC(), file => file);
    }

    private Outcome ReadPayload(ConflictFile copy, CRC crc, Func<File, File> targetOf)
    {
        copy.Stream.Position = 0;
        File self = targetOf(this);
        Outcome outcome = self.ReadOwnFields(copy.Stream, crc);
        foreach (File member in outcome == Outcome.Good ? MembersAt(self.LoadedVersion!).Select(targetOf) : [])
        {
            if (self == this)
            {
                member.PreLoad();
            }

            outcome = outcome == Outcome.Good ? member.ReadOwnFields(copy.Stream, crc) : outcome;
        }

        return outcome;
    }

    private Outcome ReadOwnFields(Stream stream, CRC crc)
    {
        bool read = Serialiser.Deserialise(this, stream, out VersionAttribute version, crc);
        LoadedVersion = version;
        return read ? Outcome.Good : Serialiser.MetNewerVersion ? Outcome.NewerLayout : Outcome.Bad;
    }
}
