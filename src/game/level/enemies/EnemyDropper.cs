/*
 * Holds one payload at a time at its own place and drops it on the platform below. Reload takes
 * the next object of the list and OnFrame keeps it in place; Drop finds the ground, lets go and
 * moves on to the next, and a timer may then call Reload. Falling payloads live in m_DropList,
 * where OnFrame moves them until they land. The trigger "Death" ends reloads and drops, while
 * those already falling go on down.
 */
namespace Zimbler.Level;

/// <summary>Carries its payloads one after the other, and lets each fall on the platform below it.</summary>
public sealed class EnemyDropper : TriggerSender
{
    private const float Reach = 20f;

    /// <summary>In the order of their drops. Each hears the triggers "Reload", "Drop" and "Land".</summary>
    public List<Transform?> m_ObjectList = [];
    public bool m_InstantFall;

    /// <summary>Units fallen after so many seconds.</summary>
    public Curve m_FallSpeed = new();
    public TriggerReceiver?[] m_DropTrigger = [];

    /// <summary>With 0 it never reloads by itself.</summary>
    public float m_ReloadTime = 1;
    public TriggerReceiver?[] m_ReloadTrigger = [];

    private readonly List<Dropperet> m_DropList = [];
    private int m_DropCount;
    private float m_ReloadTimer;
    private Dropperet? m_Payload;
    private bool m_Dead;

    private Transform? Next => m_ObjectList.ElementAtOrDefault(m_DropCount);

    [Callable]
    public void Reload()
    {
        if (m_Payload == null && !m_Dead && Next is { } next)
        {
            ActivateTrigger(m_ReloadTrigger);
            m_Payload = new Dropperet(next);
            Tell(next, "Reload");
        }
    }

    [Callable]
    public void Drop()
    {
        if (m_Dead)
        {
            return;
        }

        // Without a platform within 20 units the drop is called off before anything changes, so a
        // held payload stays held and can be tried again.
        if (!Physics.Raycast(Transform.Position, -Transform.Up, Reach, LayerMask.Of(HeroLayers.Platforms), out CastHit ground))
        {
            Logger.Error("EnemyDropper.Drop(): Issue with playloads", this);
            return;
        }

        if (Next is { } next)
        {
            LetGo(next, ground.Point);
        }

        (m_Payload, m_ReloadTimer) = (null, m_ReloadTime);
        // Counts on for an empty entry too, so a gap in the list uses up one drop.
        m_DropCount++;
    }

    [Callable]
    public void DoTrigger(string name)
    {
        if (name == "Death")
        {
            m_Payload?.m_Transform.SceneObject.SetActive(false);
            (m_Dead, m_Payload) = (true, null);
        }
    }

    protected override void OnStart()
    {
        if (m_ReloadTime > 0f)
        {
            Reload();
        }
    }

    protected override void OnFrame()
    {
        // Backwards, so that RemoveAt doesn't shift an entry still to be visited.
        for (int i = m_DropList.Count - 1; i >= 0; i--)
        {
            if (m_DropList[i].Update())
            {
                Tell(m_DropList[i].m_Transform, "Land");
                m_DropList.RemoveAt(i);
            }
        }

        // The timer runs only while it is above 0, so it reloads once after a drop; an
        // m_ReloadTime of 0 leaves it at rest.
        if (m_ReloadTimer > 0f && (m_ReloadTimer -= Time.DeltaTime) <= 0f)
        {
            Reload();
        }

        m_Payload?.m_Transform.SetPositionAndRotation(Transform.Position, Transform.Rotation);
    }

    private static void Tell(Transform payload, string trigger) => payload.SceneObject.BroadcastMessage(nameof(DoTrigger), trigger);

    private void LetGo(Transform payload, Vector3 ground)
    {
        if (m_InstantFall)
        {
            payload.Position = ground;
        }
        else
        {
            Dropperet falling = m_Payload ?? new Dropperet(payload);
            (falling.m_DropPosition, falling.m_LandPosition, falling.m_FallSpeed) = (Transform.Position, ground, m_FallSpeed);
            // Only after both positions are set: Reset moves the payload to the first and raises
            // the second by its height offset, which another call would add again.
            falling.Reset();
            m_DropList.Add(falling);
        }

        // Shown first: what is switched off hears nothing.
        payload.SceneObject.SetActive(true);
        Tell(payload, m_InstantFall ? "Land" : "Drop");
        ActivateTrigger(m_DropTrigger);
    }

    /// <summary>A payload that is held, or on its way down.</summary>
    private sealed class Dropperet(Transform transform)
    {
        public readonly Transform m_Transform = transform;
        public Vector3 m_DropPosition;
        public Vector3 m_LandPosition;
        public Curve m_FallSpeed = null!;

        private float m_Lerp;

        public void Reset()
        {
            (m_Transform.Position, m_Lerp) = (m_DropPosition, 0f);
            m_LandPosition.Y += m_Transform.GetComponent<ObjectReference>()?.Details?.m_SnapRule?.HeightOffset ?? 0f;
        }

        /// <summary>Answers whether it has landed.</summary>
        public bool Update()
        {
            m_Lerp += Time.DeltaTime;
            // The curve gives the distance fallen so far, not a speed. From a height of 6, a value
            // of 4 leaves the payload 2 above its landing place, and 6 or more lands it.
            m_Transform.Position = Maths.MoveTowards(m_DropPosition, m_LandPosition, MathF.Max(0f, m_FallSpeed.Evaluate(m_Lerp)));
            return m_Transform.Position == m_LandPosition;
        }
    }
}
