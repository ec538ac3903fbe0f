namespace Tests;

/// <summary>Something for clips to move and to send events to.</summary>
public sealed class AnimationProbe : Component
{
    public float Number;
    public bool SwitchesItselfOff;

    public Colour Colour { get; set; }

    public AnimationProbe Inner => this;

    public Dictionary<string, float> Levels { get; } = [];

    public List<string> Heard { get; } = [];

    public Action? WhenHeard { get; set; }

    public Action? WhenLate { get; set; }

    public float GetLevel(string name) => Levels.GetValueOrDefault(name);

    public void SetLevel(string name, float value) => Levels[name] = value;

    [Callable]
    public void Hear(string text)
    {
        Heard.Add(text);
        WhenHeard?.Invoke();
    }

    protected override void OnEnable()
    {
        if (SwitchesItselfOff)
        {
            Heard.Add("enabled");
            SceneObject.SetActive(false);
        }
    }

    protected override void OnLateFrame() => WhenLate?.Invoke();
}
