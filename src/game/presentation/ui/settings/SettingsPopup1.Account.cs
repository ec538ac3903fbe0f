namespace Zimbler.Presentation;

// Signing in with a social account, which may bring another saved game: the game then starts anew.
public sealed partial class SettingsPopup1
{
    [Authored] private Button _fbLoginButton = null!;
    [Authored] private Label _fbLoginText = null!;
    [Authored] private Label _fbLogoutText = null!;

    private bool _isLoggingInFacebook;
    private LoadingPopup? m_Waiting;

    private static ISocialSignIn Social => SocialSignIn.Network;

    [Callable]
    public void OnClickFacebookButton()
    {
        if (Social.AccessToken != null)
        {
            Social.LogOut();
            MiscData.Instance.FacebookLoginRemainingAttempts = MiscData.MaxFacebookLoginAttempts;
        }
        else
        {
            _isLoggingInFacebook = true;
            m_Waiting = UIManager.Instance.Push<LoadingPopup>();
            Social.LogIn(_ => OnLoggedIn());
        }

        UpdateFacebookButton();
    }

    private static void RestartApp()
    {
        if (CharacterManager.Instance.CurrentCharacter is { } outfit)
        {
            foreach (string costume in new[] { outfit.DefaultCostume, outfit.CurrentCostume }.Distinct())
            {
                AssetBundleManager.Instance.UnloadAssetBundle(costume);
            }
        }

        LevelManager.Instance.ReloadPersistentData();
        RestartInitialLoadingService.Restart();
    }

    private void UpdateFacebookButton()
    {
        _fbLoginButton.SceneObject.SetActive(Social is not NoSocialSignIn);
        _fbLoginButton.Interactable = !_isLoggingInFacebook;
        _fbLoginText.SceneObject.SetActive(Social.AccessToken == null);
        _fbLogoutText.SceneObject.SetActive(Social.AccessToken != null);
    }

    private void OnLoggedIn()
    {
        if (Social.AccessToken is { } token)
        {
            SyncAccount(token);
        }
        else
        {
            FailSignIn("No access token available");
        }

        _isLoggingInFacebook = false;
        UpdateFacebookButton();
    }

    private void SyncAccount(string accessToken) => new FacebookConnectRequest(accessToken).Send(reply =>
    {
        if (reply.HasErrors)
        {
            FailSignIn(reply.Errors);
            return;
        }

        GameSparksController.Instance.GameSparksManager?.authenticationData = reply;
        KestraneSaveFile.Instance.Load(OnSaveLoaded);
    });

    private void OnSaveLoaded(bool loaded)
    {
        if (loaded)
        {
            RestartApp();
        }
        else
        {
            m_Waiting?.PopSelf();
        }
    }

    private void FailSignIn(string? reason)
    {
        Logger.Error($"Authentication Error: {reason}!");
        GameSparksController.Instance.FacebookAuthenticationFailed = true;
        m_Waiting?.PopSelf();
    }
}
