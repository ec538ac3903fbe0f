/*
 * Moves a shown number from a start to a target over a fixed duration. IncrementScore raises the
 * target and restarts the clock, and Update advances the value until the time is used up. The
 * subclasses supply only the interpolation for their number type.
 */
namespace Zimbler.Presentation;

/// <summary>Numbers that count towards their new value.</summary>
public static class UIUtil
{
    /// <summary>Its owner calls <see cref="Update"/> once a frame. It counts in scaled time.</summary>
    public abstract class TimedScoreUpdate<T>(float duration, T currentScore)
        where T : INumber<T>
    {
        private T m_Current = currentScore;
        private T m_Start = currentScore;
        private T m_Target = currentScore;
        private float m_TimeRemain;

        public bool IsComplete => m_TimeRemain <= 0f;

        public T GetCurrentValue() => m_Current;

        public void Reset() => SetCurrentScore(T.Zero);

        /// <summary>
        /// With all three equal, a count that is still running has nothing left to move.
        /// </summary>
        public void SetCurrentScore(T current) => m_Current = m_Start = m_Target = current;

        /// <summary>Counts on from the value that shows, over the whole duration.</summary>
        public void IncrementScore(T subScore)
        {
            m_TimeRemain = duration;
            m_Start = m_Current;
            // Adds to the target, not to the shown value: at 40 on the way to 100, another 20
            // counts from 40 to 120.
            m_Target += subScore;
            // A duration of zero is complete at once, so the target shows without an Update and
            // nothing is divided by zero.
            m_Current = IsComplete ? m_Target : m_Current;
        }

        public void Update()
        {
            if (!IsComplete)
            {
                m_TimeRemain -= Time.DeltaTime;
                // The last step takes the target itself, so neither a long frame nor rounding
                // leaves the value off.
                m_Current = IsComplete ? m_Target : Lerp(m_Start, m_Target, 1f - (m_TimeRemain / duration));
            }
        }

        protected abstract T Lerp(T start, T target, float time);
    }

    public sealed class TimedFloatScoreUpdate(float duration, float currentScore) : TimedScoreUpdate<float>(duration, currentScore)
    {
        protected override float Lerp(float start, float target, float time) => Maths.Lerp(start, target, time);
    }

    public sealed class TimedIntScoreUpdate(float duration, int currentScore) : TimedScoreUpdate<int>(duration, currentScore)
    {
        /// <summary>
        /// The cast cuts off the fraction: from 0 to 10 at 0.59 it shows 5.
        /// </summary>
        protected override int Lerp(int start, int target, float time) => (int)Maths.Lerp(start, target, time);
    }
}
