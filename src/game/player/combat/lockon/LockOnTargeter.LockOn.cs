/*
 * Carries one lock from its first mark to the end of its shot. An Initialize method starts a use
 * as LockedOn, OnShoot moves it to Shot, and CancelLockOn finishes it, after which the targeter
 * can pool it for another target. The targeter calls Update each frame for the locks it holds,
 * which drives ripening, expiry and beeps. A lock borrowed through GetLockOn alone gets no such
 * calls and keeps its first tier.
 */
namespace Zimbler.Player;

public sealed partial class LockOnTargeter
{
    /// <summary>A pooled lock on one target. On an enemy it ripens from 1 to 3, which is the shot's damage; on other things it is 0.</summary>
    public sealed class LockOn(LockOnTargeter targeter)
    {
        public const int MaxAccuracy = 3;

        private const float ExpirySeconds = 5f;

        /// <summary>
        /// Indexed by tier, so it needs one entry for each of 0 to MaxAccuracy.
        /// </summary>
        private static readonly Colour[] m_AccuracyColours = [Colour.White, new(0.91f, 0.13f, 0.32f), new(0.93f, 0.48f, 0f), new(0.27f, 0.85f, 0f)];

        private TargetGraphic? m_Graphic;
        private State m_State = State.Finished;
        private float m_Timer;
        private float m_AccuracyDelay;
        private float m_BeepTimer;

        public enum State
        {
            LockedOn,
            Shot,
            Finished,
        }

        public TargetHandler? Target { get; private set; }

        public int Tier { get; private set; } = 1;

        public int Accuracy => Math.Max(Tier, 1);

        public bool IsReadyToShoot => m_State == State.LockedOn;

        /// <summary>Differs for each use, so that a late shot can tell that its lock-on has gone on to another target.</summary>
        public int Stamp { get; private set; }

        public void InitializeWithAccuracy(TargetHandler target, TargetGraphic graphic, float accuracyDelay, int instantAccuracy)
        {
            InitializeMain(target, graphic);
            m_AccuracyDelay = accuracyDelay;
            SetAccuracy(BoostManager.Active<TargetDrone>() != null ? MaxAccuracy : instantAccuracy);
        }

        public void InitializeNeutral(TargetHandler target, TargetGraphic graphic)
        {
            InitializeMain(target, graphic);
            SetAccuracy(0);
        }

        public void SetAccuracy(int accuracy)
        {
            Tier = Maths.Clamp(accuracy, 0, MaxAccuracy);
            if (m_Graphic != null)
            {
                m_Graphic.SetColor(m_AccuracyColours[Tier]);
            }

            ShowCharge();
        }

        public void Update()
        {
            m_Timer += Time.DeltaTime;
            // With a delay of 0.6 an enemy's lock goes from tier 1 to 2 after 0.6 seconds and to 3
            // after about 1.2. The timer restarts at each step, so the five seconds to expiry
            // count from tier 3, or from the start on tier 0.
            if (IsReadyToShoot && Tier is > 0 and < MaxAccuracy)
            {
                if (m_Timer >= m_AccuracyDelay)
                {
                    m_Timer = 0f;
                    SetAccuracy(Tier + 1);
                }
            }
            else if (m_Timer >= ExpirySeconds && m_Graphic != null)
            {
                CancelLockOn();
            }

            // The timer starts at 0, so the first beep comes on the first update. Adding the delay
            // keeps the overshoot: -0.02 plus 0.5 leaves 0.48. Tier 0 must stay out, as BeepDelays
            // throws for it.
            if (IsReadyToShoot && Tier > 0 && (m_BeepTimer -= Time.DeltaTime) <= 0f)
            {
                targeter.DoBeep(Tier);
                m_BeepTimer += targeter.BeepDelays[Tier];
            }
        }

        /// <summary>
        /// A lock that was shot at can stay valid until its hit cancels it.
        /// </summary>
        public bool IsTargetValid(float minimumZ) =>
            m_State != State.Finished && Target != null && Target.CanBeTargeted && Target.TargetPosition.Z >= minimumZ;

        public void OnShoot()
        {
            if (!IsReadyToShoot)
            {
                return;
            }

            m_State = State.Shot;
            // A neutral or fully ripe lock shows success; tiers 1 and 2 show failure.
            if (m_Graphic != null && Tier is 0 or MaxAccuracy)
            {
                m_Graphic.DoSuccess();
            }
            else if (m_Graphic != null)
            {
                m_Graphic.DoFail();
            }

            // Let go here so that CancelLockOn cannot remove the marker while its outcome plays.
            m_Graphic = null;
            UIGameElements.ThumbCharger?.DoReleaseCharge();
        }

        public void CancelLockOn()
        {
            m_State = State.Finished;
            if (m_Graphic != null)
            {
                m_Graphic.DeActivate();
            }

            m_Graphic = null;
            UIGameElements.ThumbCharger?.ShowThumbCharger = false;
        }

        internal void ShowCharge()
        {
            switch (Tier)
            {
                case MaxAccuracy:
                    UIGameElements.ThumbCharger?.DoChargeHigh();
                    break;
                case 2:
                    UIGameElements.ThumbCharger?.DoChargeMid();
                    break;
                default:
                    UIGameElements.ThumbCharger?.DoChargeLow();
                    break;
            }
        }

        private void InitializeMain(TargetHandler target, TargetGraphic graphic)
        {
            (Target, m_Graphic, m_State) = (target, graphic, State.LockedOn);
            m_Timer = m_BeepTimer = 0f;
            // A shot fired under stamp 4 finds 5 here after reuse and leaves the new lock alone.
            Stamp++;
        }
    }
}
