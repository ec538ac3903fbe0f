/*
 * Runs a lab through charging, active and inactive, with animator and text following the state.
 * Initialize works out when the next charge is due and hands the boost and the room to the
 * activator. OnFrame first lets FinishCharging end a charge that is due, then writes the countdown
 * or the quantity. When the activator completes its action, PlayConsumeAnimation sends Zimbler
 * over and sets the room inactive.
 */
using static Zimbler.Hub.ShipHubController;

namespace Zimbler.Hub;

/// <summary>A lab. Some time after its boost was last used, it has grown one charge for a player who holds none.</summary>
public sealed class AbilityRoom : OnlineShipRoom
{
    [Authored] private string m_InactiveTrigger = "Inactive";
    [Authored] private string m_ActiveTrigger = "Active";
    [Authored] private string m_ChargingTrigger = "Charging";
    [Authored] private string m_ConsumeAbilityTrigger = "BoostAbility";
    [Authored] private BoostID m_AbilityID = null!;
    [Authored] private Animator m_StatesAnimator = null!;
    [Authored] private ShipAbilityActivator m_AbilityActivator = null!;
    [Authored] private Animator m_ConsumeAnimator = null!;
    [Authored] private Label m_RoomText = null!;

    /// <summary>
    /// Begins as Inactive, the enum's zero value, and a locked boost stays there because StartUp
    /// then does nothing.
    /// </summary>
    private AbilityRoomState m_CurrentState;
    private BoostBase m_Ability = null!;
    private DateTime m_TimeForNextAbilityUse;
    /// <summary>
    /// Null while a quantity is shown, so that the next countdown writes its text at once.
    /// </summary>
    private long? m_SecondsShown;

    /// <summary>Inactive: the boost is locked, or switched on for the next level.</summary>
    public enum AbilityRoomState { Inactive, Active, Charging }

    public AbilityRoomState CurrentState => m_CurrentState;

    public TimeSpan TimeLeft => m_TimeForNextAbilityUse - Time.UtcNow;

    public override void Initialize(bool lShouldStartUnlocked)
    {
        base.Initialize(lShouldStartUnlocked);
        m_Ability = BoostManager.Instance.GetBoost(m_AbilityID)!;
        // The last use is in ticks, the cooldown in minutes: a use at 10:00 with a cooldown of 90
        // is due at 11:30.
        m_TimeForNextAbilityUse = new DateTime(m_Ability.LastUsedTime, DateTimeKind.Utc).AddMinutes(m_Ability.CooldownTime);
        StartUp();
        (m_AbilityActivator.Ability, m_AbilityActivator.Room) = (m_Ability, this);
        m_AbilityActivator.ActionCompleteCallback += PlayConsumeAnimation;
    }

    public override void PostUnlockActions()
    {
        base.PostUnlockActions();
        StartUp();
    }

    public void SetToActive()
    {
        if (m_CurrentState != AbilityRoomState.Active)
        {
            SetActive();
        }
    }

    public void SetActive()
    {
        // Only an empty stock is topped up, so a player who holds 3 keeps 3.
        if (m_Ability.BoostQuantity == 0)
        {
            m_Ability.IncreaseBoostQuantity(1);
        }

        Enter(AbilityRoomState.Active);
    }

    public void SetCharging() => Enter(AbilityRoomState.Charging);

    public void SetInactive() => Enter(AbilityRoomState.Inactive);

    public void PlayConsumeAnimation()
    {
        // The activator forgets its callback, and the boost may be switched off on the map and taken here again.
        m_AbilityActivator.ActionCompleteCallback += PlayConsumeAnimation;
        Hub.MoveCharacter(ShipCharacters.Zimbler, this, RoomOffsets.CentreLeft, CharacterFacing.Right, () =>
        {
            SetInactive();
            Hub.CharacterUniqueAnimation(ShipCharacters.Zimbler, m_ConsumeAbilityTrigger, null);
            m_ConsumeAnimator.SetTrigger(m_ConsumeAbilityTrigger);
        });
    }

    public void SetTextToBoostQuantity(int quantity)
    {
        m_SecondsShown = null;
        m_RoomText.SetNumber(quantity);
    }

    public void SetTextToCountdown()
    {
        TimeSpan left = TimeLeft;
        if (m_SecondsShown != (long)left.TotalSeconds)
        {
            m_SecondsShown = (long)left.TotalSeconds;
            // With 1 hour, 5 minutes and 30 seconds left this shows 01:05, and with 5 minutes and
            // 30 seconds 05:30.
            m_RoomText.Text = left.ToString(left.Hours > 0 ? @"hh\:mm" : @"mm\:ss");
        }
    }

    // The animator took nothing while the room was shut.
    protected override void OnStart() => Enter(m_CurrentState);

    protected override void OnFrame()
    {
        FinishCharging();
        if (m_CurrentState == AbilityRoomState.Charging)
        {
            SetTextToCountdown();
        }
        else
        {
            // While Inactive, the charge switched on for the next level is left out: 3 held show
            // as 2. Max keeps a locked boost with none held at 0 instead of -1.
            SetTextToBoostQuantity(Math.Max(0, m_Ability.BoostQuantity - (m_CurrentState == AbilityRoomState.Inactive ? 1 : 0)));
        }
    }

    private void StartUp()
    {
        if (!m_Ability.IsLocked)
        {
            // FinishCharging acts only on a charging room, so this state comes first even when a
            // charge is already due or held.
            SetCharging();
            FinishCharging();
        }
    }

    private void FinishCharging()
    {
        if (m_CurrentState == AbilityRoomState.Charging && (TimeLeft <= TimeSpan.Zero || m_Ability.BoostQuantity > 0))
        {
            SetActive();
        }
    }

    private void Enter(AbilityRoomState state)
    {
        // The old state's trigger has to be reset before the field changes, or two triggers could
        // be pending at once.
        m_StatesAnimator.ResetTrigger(TriggerOf(m_CurrentState));
        m_StatesAnimator.SetTrigger(TriggerOf(m_CurrentState = state));
    }

    private string TriggerOf(AbilityRoomState state) => state switch
    {
        AbilityRoomState.Active => m_ActiveTrigger,
        AbilityRoomState.Charging => m_ChargingTrigger,
        _ => m_InactiveTrigger,
    };
}
