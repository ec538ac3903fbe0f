namespace Tests;

/// <summary>
/// Plays with the mouse: after every landing he takes a fresh grip in the middle of the window and drags along the pickups of
/// his hop to a safe platform of the next row: the one that leads to most, or else the nearest. Call <see cref="Steer"/> before each frame.
/// With limits he keeps one grip and goes by his <see cref="SimulatedMemory"/>; only where the pickups lie does he know by heart.
/// </summary>
public sealed class SimulatedPlayer
{
    /// <summary>The share of the gap to the finger's target that the hero closes in a second, as a rate.</summary>
    private const float HeroEagerness = 2.6f;

    private readonly List<Collider> m_Colliders = [];
    private readonly SimulatedEye m_Eye;
    private readonly SimulatedCaution m_Caution;
    private readonly SimulatedMemory? m_Memory;
    private RowData? m_Row;
    private TreasureMap? m_Map;
    private Vector3 m_TakeOff;
    private readonly Dictionary<PlatformReference, Hop> m_Hops = [];
    private bool m_Holding;
    private float m_GripX;

    /// <summary>In window widths from the middle.</summary>
    private float m_Mouse;

    public SimulatedPlayer(SimulatedLimits? limits = null, int seed = 0)
    {
        m_Memory = limits == null ? null : new SimulatedMemory(limits, seed);
        m_Eye = new SimulatedEye(m_Memory);
        m_Caution = new SimulatedCaution(HeroEagerness, m_Memory);
        Gunner = new SimulatedGunner(limits ?? new(0f, 0f), seed);
    }

    public SimulatedGunner Gunner { get; }

    private static PlayerController Hero => PlayerController.Instance;

    /// <summary>Switched off, he takes only what lies in his way.</summary>
    public bool Collects { get; set; } = true;

    /// <summary>Switched off, he runs into whatever is in his way.</summary>
    public bool Dodges { get; set; } = true;

    public void Steer()
    {
        Gunner.Act();
        m_Memory?.Watch();
        RowData? row = Hero.GameRunning && !Hero.StopPlayerInput ? RowAhead() : null;
        if (row != m_Row)
        {
            m_Row = row;
            m_Map = Collects && row != null ? new TreasureMap() : null;
            m_TakeOff = Hero.CurrentPlayerPosition;
            m_Hops.Clear();
            m_Eye.Forget();
            m_Memory?.MisjudgeAnew();
            Regrip();
        }

        if (row != null && ChoosePlatform(row) is { } platform)
        {
            // He asks for more than the gap, so that the hero's easing is over the goal in time.
            Vector3 landing = m_Eye.PlaceAt(platform, row.m_Distance).WithZ(row.m_Distance);
            Vector3 goal = NextPickup(HopTo(platform)) + m_Eye.Error ?? landing;
            float secondsLeft = MathF.Max(0.2f, (goal.Z - Hero.CurrentLanePosition.Z) / Hero.CurrentVelocity);
            float target = Hero.CurrentLane + (goal.X - Hero.CurrentLane) / (1f - MathF.Exp(-HeroEagerness * secondsLeft));
            target = Dodges ? m_Caution.Dodge(target, landing, platform.Bounds.Extents.X) : target;
            MoveMouse((target - m_GripX) / DragOneToOneControlScheme._moveScalar);
        }
    }

    /// <summary>Frees the mouse for something else. The next <see cref="Steer"/> takes a new grip.</summary>
    public void LetGo()
    {
        m_Row = null;
        Regrip();
    }

    private static Vector2 Pixel(float fromMiddle) => new(Screen.Width * Maths.Clamp01(0.5f + fromMiddle), Screen.Height * 0.3f);

    // A bounce off a creature does not move the track's cursor.
    private static RowData RowAhead()
    {
        GeneratedTrackManager track = GeneratedTrackManager.Instance;
        RowData row = track.RowNext;
        while (row.m_Instance != null && Hero.CurrentLanePosition.Z > row.m_Distance + 3f)
        {
            row = track.GetNextRow(row, 1);
        }

        return row;
    }

    private void MoveMouse(float to)
    {
        float reach = m_Memory == null ? 1f : m_Memory.Limits.MouseSpeed * Time.UnscaledDeltaTime;
        m_Mouse = Maths.Clamp(Maths.Clamp(to, -0.5f, 0.5f), m_Mouse - reach, m_Mouse + reach);
        InputFeed.PointerMoved(0, Pixel(m_Mouse));
    }

    private void Regrip()
    {
        // Letting go shoots, so he keeps his grip while a lock is held. No real hand is back in the middle within a frame.
        if (m_Holding && m_Row != null && (SimulatedGunner.IsAiming || m_Memory != null))
        {
            return;
        }

        if (m_Holding)
        {
            InputFeed.PointerUp(0, Input.MousePosition);
        }

        m_Holding = m_Row != null;
        if (m_Holding)
        {
            (m_GripX, m_Mouse) = (Hero.CurrentLane, 0f);
            InputFeed.PointerDown(0, Pixel(0f));
        }
    }

    private static Vector3? NextPickup(Hop hop)
    {
        foreach (LevelPickup pickup in hop.Pickups)
        {
            if (pickup.CanPickup && pickup.Transform.Position.Z > Hero.CurrentLanePosition.Z)
            {
                return pickup.Transform.Position;
            }
        }

        return null;
    }

    private Collider? ChoosePlatform(RowData row)
    {
        if (row.m_Instance == null)
        {
            return null;
        }

        // Before a fork the track aims at one of its ways, but he takes another when that pays.
        Transform aimedAt = row.m_Instance.Transform;
        bool mayTurnOff = m_Map != null && GeneratedTrackManager.Instance.RowCurrent?.m_BranchIndex != row.m_BranchIndex;
        (mayTurnOff && aimedAt.GetComponentInParent<BranchRootRow>() is { } fork ? fork.Transform : aimedAt).GetComponentsInChildren(m_Colliders);

        (Collider? Platform, (float, bool, float) Rank) best = default;
        foreach (Collider platform in m_Colliders)
        {
            Vector3 place = m_Eye.PlaceAt(platform, row.m_Distance);
            bool isAimedAt = platform.Transform.IsChildOf(aimedAt);
            if (m_Eye.IsSafe(platform) && (isAimedAt || MathF.Abs(place.Z - row.m_Distance) < RowData.Depth / 2))
            {
                (float, bool, float) rank = (HopTo(platform).Worth, isAimedAt, -MathF.Abs(place.X - m_TakeOff.X));
                best = best.Platform == null || rank.CompareTo(best.Rank) > 0 ? (platform, rank) : best;
            }
        }

        return best.Platform;
    }

    private Hop HopTo(Collider platform)
    {
        if (m_Map == null || platform.GetComponentInParent<PlatformReference>() is not { } to)
        {
            return new Hop(0f, []);
        }

        return m_Hops.TryGetValue(to, out Hop hop)
            ? hop
            : m_Hops[to] = new Hop(m_Map.WorthOfHop(m_TakeOff, to), [.. m_Map.Along(m_TakeOff, to.Transform.Position)]);
    }

    private readonly record struct Hop(float Worth, LevelPickup[] Pickups);
}
