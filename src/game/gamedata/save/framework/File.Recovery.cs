namespace SaveData;

// Finding the best copy. A copy that is passed over as bad is kept, never overwritten.
public abstract partial class File
{
    private const string SetAsideFolder = "set-aside";

    private Outcome ReadBestCopy()
    {
        m_Digests = null;
        bool metBadCopy = false;
        while (GatherCandidates(ref metBadCopy) is { Count: > 0 } candidates)
        {
            ConflictFile chosen = ResolveLoadConflict(candidates.FindAll(copy => !IsDamagedTwin(copy, candidates)));
            Outcome outcome = Read(chosen, candidates.Count == 1);
            if (outcome == Outcome.Good)
            {
                // A loser that this device did not write holds progress that the winner may lack.
                foreach (ConflictFile loser in candidates.Where(copy => copy != chosen && !IsOurs(copy)))
                {
                    SetAside(loser.Provider, loser.Digest);
                }

                if (metBadCopy && Digests.AgeOf(chosen.Digest) != 0)
                {
                    NoteLoadTrouble(SaveTrouble.OlderCopy);
                }

                Digests.ConfirmLoaded(chosen.Digest);
                return outcome;
            }

            metBadCopy = true;

            // Damage can look like a newer version too; only the digest tells the two apart.
            if (outcome == Outcome.NewerLayout && IsOurs(chosen))
            {
                Logger.Warning($"[SaveFile] \"{Filename}\" was saved by a newer version of the game and is left as it is.");
                NoteLoadTrouble(SaveTrouble.NewerGame);
                m_IsWriteProtected = true;
                chosen.Provider.SkipCopy(Filename);
            }
            else
            {
                SetAside(chosen.Provider, chosen.Digest);
            }
        }

        Digests.StartAfresh();
        return metBadCopy ? Outcome.Bad : Outcome.NoCopy;
    }

    /// <summary>The best remaining copy of each provider. Copies with the same bytes count once, as the earlier provider's.</summary>
    private List<ConflictFile> GatherCandidates(ref bool metBadCopy)
    {
        List<ConflictFile> candidates = [];
        foreach (FileProvider provider in Providers)
        {
            if (BestCopyOf(provider, ref metBadCopy) is { } copy && !candidates.Exists(other => other.Digest == copy.Digest))
            {
                candidates.Add(copy);
            }
        }

        // Of two saves of this device the later one is known, even within one second.
        int? youngest = candidates.Min(copy => Digests.AgeOf(copy.Digest));
        return candidates.FindAll(copy => !(Digests.AgeOf(copy.Digest) > youngest));
    }

    // A newer game's save explains whatever follows from passing it over.
    private void NoteLoadTrouble(SaveTrouble trouble) => m_LoadTrouble = m_LoadTrouble == SaveTrouble.NewerGame ? m_LoadTrouble : trouble;

    private bool IsOurs(ConflictFile copy) => Digests.AgeOf(copy.Digest) != null;

    /// <summary>A copy that has the header of one of our saves, but not its bytes, is that save with damage.</summary>
    private bool IsDamagedTwin(ConflictFile copy, List<ConflictFile> candidates) =>
        !IsOurs(copy) && candidates.Exists(other => IsOurs(other) && other.CRC == copy.CRC && other.Timestamp == copy.Timestamp);

    private ConflictFile? BestCopyOf(FileProvider provider, ref bool metBadCopy)
    {
        while (provider.HasCopy(Filename))
        {
            byte[] bytes = provider.GetProcessedReadStream(Filename)?.ReadAllAndClose() ?? [];
            string digest = SaveDigests.Of(bytes);
            bool isDamaged = provider.IsPrivateToDevice && !Digests.IsEmpty && Digests.AgeOf(digest) == null;
            Header? header = Header.Parse(bytes);
            if (!isDamaged && header != null && header.Fits(bytes))
            {
                return new ConflictFile(header, bytes, digest, provider);
            }

            // Something without a header that we never wrote is no copy of this file at all.
            metBadCopy |= isDamaged || header != null;
            SetAside(provider, SaveDigests.Of(provider.GetReadStream(Filename)?.ReadAllAndClose()));
        }

        return null;
    }

    private void SetAside(FileProvider provider, string digest)
    {
        string path = $"{SetAsideFolder}/{Filename}.{digest[..12]}";
        if (provider.KeepCopyAt(Filename, path))
        {
            Logger.Warning($"[SaveFile] A copy of \"{Filename}\" cannot be used and is kept as \"{path}\".");
        }
        else
        {
            m_IsWriteProtected = true;
        }

        provider.SkipCopy(Filename);
    }
}
