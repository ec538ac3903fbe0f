/*
 * Adds to a room character the icons for his feelings, the effects for teleporting and changing
 * clothes, and two special ways of standing. SetCharacterState picks the icon and sound before the
 * base class plays the clip. PlaceCharacter lets the base class place him and then starts or ends
 * the teleport effect. The effects share Fire, which switches one on and has a timer switch it off
 * by method name.
 */
using static Zimbler.Hub.ShipHubController;

namespace Zimbler.Hub;

/// <summary>The hero aboard. He has no words: his feelings show as icons in a bubble.</summary>
public sealed partial class ShipZimbler : RoomCharacter
{
    [Authored] private EmotionImage[] m_EmotionImages = [];
    [Authored] private CanvasImage m_EmotionSpriteRenderer = null!;
    [Authored] private CanvasImage m_EmotionBubbleSpriteRenderer = null!;
    [Authored] private ZimblerEmoteAnimationSound m_EmoteAnimationSoundPlayer = null!;
    [Authored] private SceneObject? m_TeleportPFXObject;
    [Authored] private SceneObject? m_CostumeChangePFXObject;
    [Authored] private SceneObject? m_CostumeUpgradePFXObject;
    [Authored] private float m_PlinthScaleScalar = 0.8f;
    [Authored] private float m_PFXDeactivateTime = 1f;

    public override void PlaceCharacter(float roomX, float roomY, RoomOffsets offset, CharacterFacing facing, bool playEnter, Action? callback)
    {
        base.PlaceCharacter(roomX, roomY, offset, facing, playEnter, callback);
        if (playEnter)
        {
            Fire(m_TeleportPFXObject, nameof(DeactivateTeleportPFX));
        }
        else
        {
            // An effect from an earlier placement may still be running; its timer is dropped and
            // it is switched off now.
            CancelInvoke(nameof(DeactivateTeleportPFX));
            DeactivateTeleportPFX();
        }
    }

    /// <summary>
    /// The base class also comes through here when it returns him to Idle by itself. A state
    /// without an entry in m_EmotionImages leaves the last icons and sound in place.
    /// </summary>
    public override void SetCharacterState(States state, Action? callback)
    {
        // First: the callback may go on to the next feeling.
        if (Array.Find(m_EmotionImages, image => image.m_State == state) is { } emotion)
        {
            (m_EmotionSpriteRenderer.Sprite, m_EmotionBubbleSpriteRenderer.Sprite) = (emotion.m_Sprite, emotion.m_BubbleSprite);
            m_EmoteAnimationSoundPlayer.AudioPoolClip = emotion.m_EmoteAudio;
        }

        base.SetCharacterState(state, callback);
    }

    /// <summary>He shrinks with every call, until he is placed in a room again.</summary>
    public void PlaceOnPlinth(Transform plinth, Vector3 offset)
    {
        // A walk still running would go on writing his local x under the new parent.
        StopMoving();
        Transform.SetParent(plinth);
        Transform.LocalPosition = offset;
        // With a factor of 0.8, full size becomes 0.8 after one call and 0.64 after two.
        m_ScaleTransform?.LocalScale *= m_PlinthScaleScalar;
    }

    public void PlaceInFrontOfTeleporter(float roomX, float roomY, float x, int teleporter)
    {
        // Teleporter 1 gives CentreLeft and 3 CentreRight; 2 and any number outside 0 to 4 give
        // Centre.
        RoomOffsets offset = teleporter switch { 0 or 1 => RoomOffsets.CentreLeft, 3 or 4 => RoomOffsets.CentreRight, _ => RoomOffsets.Centre };
        PlaceCharacter(roomX, roomY, offset, CharacterFacing.Right, playEnter: true, null);
        // Has to follow PlaceCharacter, which sets x itself. CurrentOffset keeps the place chosen
        // above, and the length of his next walk is counted from there.
        Transform.Position = Transform.Position.WithX(x);
    }

    public void FireOutfitUpgradePFX() => Fire(m_CostumeUpgradePFXObject, nameof(DeactivateOutfitUpgradePFX));

    private void FireOutfitSwapPFX() => Fire(m_CostumeChangePFXObject, nameof(DeactivateOutfitSwapPFX));

    /// <summary>Plays the effect from its start, and for its full time.</summary>
    private void Fire(SceneObject? effect, string deactivate)
    {
        if (effect != null)
        {
            // With a time of 1 second and calls at 0 and 0.6, the first timer would end the second
            // effect at 1.0; cancelled, it lasts until 1.6.
            CancelInvoke(deactivate);
            // Switching it off first makes an effect that is already active start over.
            effect.SetActive(false);
            effect.SetActive(true);
            Invoke(deactivate, m_PFXDeactivateTime);
        }
    }

    /// <summary>
    /// Run by name from the timer that Fire sets, and directly by PlaceCharacter.
    /// </summary>
    [Callable]
    private void DeactivateTeleportPFX() => m_TeleportPFXObject?.SetActive(false);

    [Callable]
    private void DeactivateOutfitSwapPFX() => m_CostumeChangePFXObject?.SetActive(false);

    [Callable]
    private void DeactivateOutfitUpgradePFX() => m_CostumeUpgradePFXObject?.SetActive(false);

    public sealed class EmotionImage
    {
        /// <summary>
        /// The key by which SetCharacterState finds an entry; if two share a state, the first is
        /// used.
        /// </summary>
        public States m_State;
        public Sprite? m_Sprite;
        public Sprite? m_BubbleSprite;
        public AudioPoolClip? m_EmoteAudio;
    }
}
