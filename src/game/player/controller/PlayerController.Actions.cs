/*
 * Spreads the hero's actions through one delegate and reacts to them with game effects and sounds.
 * NotifyActionChanged calls the listeners at once, so an action raised by a listener runs to its
 * end before the outer one goes on. Land and Bounce raise Jump in this way, which keeps him
 * hopping until a stop is asked for or a Finish platform is reached.
 */
namespace Zimbler.Player;

// The hero tells everybody what he just did, and is himself the first to listen.
public sealed partial class PlayerController
{
    [Authored] private AudioPoolClip m_AudioRevive = new();

    public delegate void ActionCallback(eAction action);

    public enum eAction
    {
        None,
        StartLevel,
        Jump,
        Land,
        Death,
        Revive,
        Shoot,
        Checkpoint,
        LevelComplete,
        LevelExit,
        Bounce,
    }

    /// <summary>The jump that follows a landing or a bounce is raised inside it, so observers hear the jump first.</summary>
    public ActionCallback? CharacterActionCallback { get; set; }

    public void NotifyActionChanged(eAction action) => CharacterActionCallback?.Invoke(action);

    private void GameActionCallback(eAction action)
    {
        switch (action)
        {
            case eAction.Jump:
                PlayJumpAnimation();
                break;
            case eAction.Land:
                OnLanded();
                break;
            // A death in the Finish state matches no case, so it is neither recorded nor carried
            // out.
            case eAction.Death when m_State != eState.Finish:
                Track.CurrentLevelField?.PersistentData.OnPlayerDied();
                DeathInvoke();
                break;
            case eAction.Revive:
                Game.HudSetSecrets();
                Game.HudSetCoin(Game.CoinsCollected);
                break;
            case eAction.LevelComplete:
                Game.GameOutro();
                break;
            case eAction.Bounce:
                LandingEffect(m_LandParticles, CurrentPlayerPosition);
                NotifyActionChanged(eAction.Jump);
                break;
        }
    }

    private void AudioActionCallback(eAction action)
    {
        switch (action)
        {
            case eAction.Jump:
                ThemeManager.Instance.PlaySound("Jump");
                break;
            case eAction.Land when m_CurrentPlatform != null:
                ThemeManager.Instance.PlaySound(m_CurrentPlatform.m_SoundClip);
                break;
            case eAction.Revive:
                m_AudioRevive.PlayClip();
                break;
        }
    }

    private void OnLanded()
    {
        AttractOnLanding();
        LandingEffect(m_LandParticles, CurrentPlayerPosition);
        if (m_CurrentPlatform is { m_Bounce: true })
        {
            // Reads the last m_RaycastHit, which must still be the hit on the platform he landed
            // on.
            PlatformBounce(m_RaycastHit.Collider.Transform);
        }

        if (m_StopJumping)
        {
            // The request holds for one landing and takes the place of the next jump.
            m_StopJumping = false;
            SetState(eState.Stopped);
        }
        else if (GameRunning && m_CurrentPlatform?.m_ArcType != eArcType.Finish)
        {
            // Without a current platform the test against Finish also passes, so he jumps on.
            NotifyActionChanged(eAction.Jump);
        }
    }
}
