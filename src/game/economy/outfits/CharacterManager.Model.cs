namespace Zimbler.Economy;

// The hero's model: built once, at the boot, and dressed anew at every change.
public sealed partial class CharacterManager
{
    // Not the intro's: its move is aimed at him already, and has to end looking where the running camera looks.
    private static readonly string[] s_WatchingCameras = ["FollowCutscene", "FollowOutro"];

    /// <summary>The point of the model that the cutscene cameras look at.</summary>
    [Authored] private string m_SquashTransformName = "SquashStretch/Bones/Nose0";
    [Authored] private Camera? m_AvatarCamera;

    private CharacterHandler? m_CharacterHandler;
    private ProjectileCannon? m_Cannon;

    public CharacterHandler? CurrentCharacterHandler => m_CharacterHandler;

    public void BootCharacter()
    {
        m_Cannon = m_Cannon != null ? m_Cannon : PlayerController.Instance.GetComponentInChildren<ProjectileCannon>();
        UnlockDefaultCharacter();
        CreateCharacter(LoadSelectedCharacterIndex());
    }

    public void RemoveCharacter()
    {
        if (m_CharacterHandler != null)
        {
            PlayerController.Instance.RemoveCharacter();
            (m_CharacterHandler, m_CharacterIndex) = (null, 0);

            // A model that is gone never reports its load.
            (m_CharacterChangePending, m_ChangeOutfitCallback) = (false, null);
        }
    }

    public void OnCloudDataDownloaded()
    {
        RemoveCharacter();
        BootCharacter();
    }

    public void TintCharacter(Colour colour)
    {
        if (m_CharacterHandler != null)
        {
            m_CharacterHandler.CharacterTint(colour);
        }
    }

    /// <summary>Draws a portrait of the hero as he stands.</summary>
    public void FaceRender(RenderTexture texture)
    {
        if (m_AvatarCamera != null)
        {
            (m_AvatarCamera.Target, m_AvatarCamera.Enabled) = (texture, true);
            m_AvatarCamera.Render();
            (m_AvatarCamera.Enabled, m_AvatarCamera.Target) = (false, null);
        }
    }

    public SceneObject? FindUVRefrence(string? name) => string.IsNullOrEmpty(name) ? null : Transform.FindInChildren(name)?.SceneObject;

    /// <summary>A save that names no outfit, or one that this game does not have, gets the default.</summary>
    private int LoadSelectedCharacterIndex() =>
        IndexOf(GameProgress.Instance.CurrentCharacterID.Value) is var saved and >= 0 ? saved : IndexOf(m_DefaultCharacterID);

    private void CreateCharacter(int index)
    {
        CharacterData outfit = m_CharacterList[index];
        PlayerController hero = PlayerController.Instance;
        CharacterHandler model = m_CharacterHandler = outfit.CharacterBase.Copy();
        Generic.ObjectAttach(model.Transform, hero.CharacterAnchor);
        Generic.ForceLayer(model.SceneObject, hero.CharacterAnchor.SceneObject.Layer);
        (model as CharacterHandlerYolt)?.Init(outfit.DefaultCostume, CharacterHandlerYolt.CharacterType.Main);

        Transform? focus = model.GetBone(m_SquashTransformName);
        foreach (string camera in s_WatchingCameras)
        {
            (CameraController.Instance.GetBehaviour(camera) as CameraBehaviourFollowCutscene)?.m_CameraLookAtTransform = focus;
        }

        model.CharacterAnimationManager = outfit.AnimationManager.Copy();
        Generic.ObjectAttach(model.CharacterAnimationManager.Transform, hero.CharacterAnchor);
        hero.UpdateCharacter(model, model.Transform, focus);
        ChangeCharacter(index);
    }

    private void Dress(CharacterData outfit)
    {
        m_CharacterChangePending = true;
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.SetZimblerToCurrentOutfit();
        }

        if (m_CharacterHandler == null)
        {
            OnCharacterChangeComplete(null, success: false);
            return;
        }

        m_CharacterHandler.ChangeItem(outfit.CurrentCostume, OnCharacterChangeComplete);
        m_Cannon?.SetProjectile(CurrentCharacter.ProjectileUsed);
    }

    private void OnCharacterChangeComplete(CharacterHandler? handler, bool success)
    {
        // Taken first: what waited may itself ask for a change.
        Action? waiting = m_ChangeOutfitCallback;
        (m_CharacterChangePending, m_ChangeOutfitCallback) = (false, null);
        waiting?.Invoke();
    }
}
