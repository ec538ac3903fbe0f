/*
 * Moves an object between two heights in proportion to a charge, then lets each ActiveObjects
 * entry compare that charge with its own threshold and switch its object on, which
 * SetActiveObjects also does without the move.
 */
namespace Zimbler.Hub;

/// <summary>A pod on a canvas: something rises with its charge, and things come on at thresholds and stay on. Nothing in the game uses it.</summary>
public sealed class UITeleporter : Component
{
    [Authored] private SceneObject m_TeleporterMoveObject = null!;
    [Authored] private float m_StartTeleporterHeight;
    [Authored] private float m_EndTeleporterHeight;
    [Authored] private ActiveObjects[] m_ActiveObjects = [];

    [Callable]
    public void SetTeleporterCharge(float charge)
    {
        RectTransform moved = m_TeleporterMoveObject.GetComponent<RectTransform>()!;
        moved.Position = moved.Position with { Y = Maths.Lerp(m_StartTeleporterHeight, m_EndTeleporterHeight, charge) };
        SetActiveObjects(charge);
    }

    [Callable]
    public void SetActiveObjects(float charge) => Array.ForEach(m_ActiveObjects, entry => entry.Evaluate(charge));

    public sealed class ActiveObjects
    {
        public SceneObject? m_Object;
        public eThresholdDirection m_ThresholdDirection;
        public float m_Threshold;

        public enum eThresholdDirection { LessThan, EqualTo, GreaterThan }

        public void Evaluate(float value)
        {
            // The value falls into one direction, which must be the wanted one. With a threshold
            // of 0.5, EqualTo needs exactly 0.5: a charge that jumps from 0.4 to 0.6 does not meet
            // it.
            if (m_ThresholdDirection == (value < m_Threshold ? eThresholdDirection.LessThan : value > m_Threshold ? eThresholdDirection.GreaterThan : eThresholdDirection.EqualTo))
            {
                m_Object?.SetActive(true);
            }
        }
    }
}
