namespace Engine;

/// <summary>What the "tall" parts of a template change while the window is higher than wide. The content loader adds it.</summary>
internal sealed class TallVariant : Component
{
    [Authored]
    private List<Change> m_Changes = [];

    private ScreenOrientation? m_Shown;

    /// <summary>Notes that a member of a component, or whether an object is active, differs.</summary>
    public static void Note(SceneObject host, EngineObject target, string member, object? wide, object? tall)
    {
        TallVariant variant = host.GetComponent<TallVariant>() ?? (TallVariant)host.Attach(typeof(TallVariant));
        variant.m_Changes.Add(new Change { Target = target, Member = member, Wide = wide, Tall = tall });
    }

    protected override void OnPrepare() => Follow();

    protected override void OnEnable() => Follow();

    protected override void OnFrame() => Follow();

    private void Follow()
    {
        // What code has set before the first change of shape stays, unless the window is tall from the beginning.
        if ((m_Shown ?? ScreenOrientation.Landscape) != Screen.Orientation)
        {
            m_Shown = Screen.Orientation;
            foreach (Change change in m_Changes)
            {
                change.Apply(m_Shown == ScreenOrientation.Portrait ? change.Tall : change.Wide);
            }
        }
    }

    private sealed class Change
    {
        public EngineObject Target = null!;
        public string Member = "";
        public object? Wide;
        public object? Tall;

        public void Apply(object? value)
        {
            if (Target is SceneObject target)
            {
                target.SetActive((bool)value!);
            }
            else
            {
                AuthoredMember.Of(Target.GetType())[Member].Set(Target, value);
            }
        }
    }
}
