using static Zimbler.Hub.ShipTeleporter;

namespace Zimbler.Hub;

// The pods are a ring: lives leave it from the right, and come back in the order in which they left.
public sealed partial class EngineeringRoom
{
    /// <summary>The pod that the next spent life empties.</summary>
    public int CurrentReadyTeleporter
    {
        get => Progress.CurrentReadyTeleporter = PodOrLast(Progress.CurrentReadyTeleporter);
        set => Progress.CurrentReadyTeleporter = value;
    }

    /// <summary>The pod that the next life fills.</summary>
    public int CurrentChargingTeleporter
    {
        get => Progress.CurrentChargingTeleporter = PodOrLast(Progress.CurrentChargingTeleporter);
        set => Progress.CurrentChargingTeleporter = value;
    }

    /// <summary>Afterwards a pod is ready for each life, as far as they reach, and one charges while lives are missing.</summary>
    public void UpdateTeleporters(bool direct)
    {
        ShowHeroIfHidden();
        int wanted = Maths.Clamp(Lives.NumberOfLives, 0, m_Teleporters.Count);
        int ready = m_Teleporters.Count(IsReady);
        int kept = Maths.Clamp(ready - Progress.LivesSpentSinceTeleporterUpdate, 0, wanted);
        Progress.LivesSpentSinceTeleporterUpdate = 0;
        for (; ready > kept; ready--)
        {
            int pod = FindDownFrom(CurrentReadyTeleporter, ready: true)!.Value;
            m_Teleporters[pod].SetInactiveState(direct);
            CurrentReadyTeleporter = FindDownFrom(pod, ready: true) ?? CurrentChargingTeleporter;
        }

        for (; ready < wanted; ready++)
        {
            int pod = FindDownFrom(CurrentChargingTeleporter, ready: false)!.Value;
            m_Teleporters[pod].SetReadyState(direct);
            CurrentChargingTeleporter = FindDownFrom(pod, ready: false) ?? CurrentReadyTeleporter;
        }

        Charge(Lives.NumberOfLives < Lives.MaxFreeLives ? FindDownFrom(CurrentChargingTeleporter, ready: false) : null, direct);
    }

    private static bool IsReady(ShipTeleporter pod) => pod.CurrentState == States.Ready;

    private void Charge(int? only, bool direct)
    {
        CurrentChargingTeleporter = only ?? CurrentChargingTeleporter;
        foreach ((int index, ShipTeleporter pod) in m_Teleporters.Index())
        {
            if (index == only && pod.CurrentState != States.Charging)
            {
                pod.SetChargingState(direct);
            }
            else if (index != only && pod.CurrentState == States.Charging)
            {
                pod.SetInactiveState(direct);
            }
        }
    }

    private int PodOrLast(int index) => index >= 0 && index < m_Teleporters.Count ? index : m_Teleporters.Count - 1;

    /// <summary>Looks at that pod first, then downwards and once round the ring.</summary>
    private int? FindDownFrom(int first, bool ready)
    {
        for (int step = 0; step < m_Teleporters.Count; step++)
        {
            int index = (first - step + m_Teleporters.Count) % m_Teleporters.Count;
            if (IsReady(m_Teleporters[index]) == ready)
            {
                return index;
            }
        }

        return null;
    }
}
