/*
 * Plays a sound each time a foot comes down, judged by the height of the foot bones above the
 * floor. Init decides whether there is a floor to measure from, and each call of DoFootsteps
 * compares both feet with their state at the previous call.
 */
namespace Zimbler.Economy;

/// <summary>A model whose steps are heard while it is the hero of a level.</summary>
public sealed class CharacterHandlerYolt : CharacterHandler
{
    /// <summary>A foot that is less than this above the floor is down.</summary>
    [Authored] private float m_FoostepThreshold;
    [Authored] private AudioPoolRandomClip m_FootSound = new();
    [Authored] private Transform? m_LeftFootBoneTransform;
    [Authored] private Transform? m_RightFootBoneTransform;

    private CharacterType m_CharacterType = CharacterType.UI;
    private Transform? m_Floor;
    private bool m_LeftFootDown;
    private bool m_RightFootDown;

    public enum CharacterType
    {
        Main,
        Opposite,
        UI,
    }

    public bool Opposite => m_CharacterType == CharacterType.Opposite;

    public void Init(string name, CharacterType type)
    {
        (CharacterName, m_CharacterType) = (name, type);
        // Only the main character gets a floor; without one DoFootsteps stays silent. That type
        // needs the PlayerController to exist already.
        m_Floor = type == CharacterType.Main ? PlayerController.Instance.Transform.FindInChildren("Floor") : null;
    }

    [Callable]
    public void DoFootsteps()
    {
        if (m_Floor != null && m_LeftFootBoneTransform != null && m_RightFootBoneTransform != null)
        {
            Tread(m_LeftFootBoneTransform.Position.Y - m_Floor.Position.Y, ref m_LeftFootDown);
            Tread(m_RightFootBoneTransform.Position.Y - m_Floor.Position.Y, ref m_RightFootDown);
        }
    }

    private void Tread(float height, ref bool down)
    {
        bool wasDown = down;
        down = height < m_FoostepThreshold;
        // Sounds on the change only. With a threshold of 0.1, heights of 0.2, 0.05 and 0.03 give
        // one sound, at 0.05.
        if (down && !wasDown)
        {
            m_FootSound.PlayClip();
        }
    }
}
