namespace Zimbler.Hub;

// What an advert earns. All of it is given in one save; poster, guest and popups only show it afterwards.
public sealed partial class CinemaRoom
{
    /// <summary>By the number of the poster; the first is an empty frame's.</summary>
    [Authored] private SceneObject[] m_UITemplates = [];
    [Authored] private CinemaPoster[] m_Posters = [];

    /// <summary>The numbers are saved.</summary>
    public enum Posters
    {
        None,
        TheLongHop,
        SoupForTwo,
        ForWhomTheMossBells,
        CloakAlone,
    }

    public CinemaData UserData => Progress.CinemaData;

    private void HangPosters()
    {
        foreach ((int index, CinemaPoster frame) in m_Posters.Index())
        {
            Hang(frame, (Posters)UserData.PostersShown.ElementAtOrDefault(index));
        }
    }

    private void Hang(CinemaPoster? frame, Posters poster) => frame?.SetPoster(poster, m_UITemplates.ElementAtOrDefault((int)poster) ?? m_UITemplates[0]);

    private void AdvertSuccessCallback()
    {
        EndAdvert();
        var show = new ActionChain();
        KestraneSaveFile.Instance.ChangeAsOne(() =>
        {
            Progress.CinemaAdvertsWatched.Set(Progress.CinemaAdvertsWatched + 1);
            Progress.CinemaAdvertsRemaining.Set(Progress.CinemaAdvertsRemaining - 1);
            AwardPoster(show);
            if (m_WinningGuest is { } guest)
            {
                m_Prize?.Purchase(prize => show.Add(next => guest.ShowPrize(prize, next!)), null, guest.PurchaseLocation, save: false);
            }

            show.Add(ShowWholeRoom);
            CheckForPosterCompletion(show);
            KestraneSaveFile.Instance.Save();
        });
        ShowAdvertsLeft();
        show.Add(_ =>
        {
            HangPosters();
            ContinueCallback();
        });
        show.DoChain();
    }

    private void AwardPoster(ActionChain show)
    {
        Posters[] available = [.. Enum.GetValues<Posters>().Skip(1).Where(poster => !UserData.PostersShown.Contains((int)poster))];
        if (available.Length == 0)
        {
            return;
        }

        Posters won = available[Chance.Range(0, available.Length)];
        UserData.PostersShown = [.. UserData.PostersShown, (int)won];
        UserData.PostersCollected++;
        show.Add(next =>
        {
            Hang(Array.Find(m_Posters, frame => frame.Available), won);
            UIManager.Instance.Push<CinemaPosterPopup>()?.InitialSetup(m_UITemplates[(int)won], autoDismiss: false, next);
        });
    }

    /// <summary>A set is as large as a weekday's quota. While there are adverts left, a new one begins.</summary>
    private void CheckForPosterCompletion(ActionChain show)
    {
        if (UserData.PostersCollected < GenericDataManager.Instance.WeekdayVideoCount)
        {
            return;
        }

        GenericDataManager.Instance.PosterPrize?.Purchase(
            prize => show.Add(next => UIManager.Instance.Push<RewardPopup>()?.InitialSetup(prize, next)), null, "Cinema", save: false);
        if (Progress.CinemaAdvertsRemaining > 0)
        {
            UserData.Reset();
        }
        else
        {
            UserData.PrizeReceived = true;
        }
    }
}
