namespace Engine;

/// <summary>The states, transitions and parameters that an <see cref="Animator"/> runs on.</summary>
[ContentFile(".animator")]
public sealed class AnimatorMachine : Asset
{
    /// <summary>All start at 0 or false.</summary>
    public Dictionary<string, AnimatorParameterType> Parameters = [];

    /// <summary>Later layers lie over earlier ones.</summary>
    public AnimatorLayer[] Layers = [];

    private Dictionary<string, int> m_Numbers = [];

    /// <summary>The place of a parameter among the values of an animator; -1 if there is none of that name.</summary>
    internal int NumberOf(string parameter) => m_Numbers.GetValueOrDefault(parameter, -1);

    internal int Require(string parameter) =>
        NumberOf(parameter) is var number and >= 0 ? number : throw new ContentException($"there is no parameter \"{parameter}\"");

    protected override void OnLoaded()
    {
        m_Numbers = Parameters.Keys.Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        foreach (var layer in Layers)
        {
            layer.Link(this);
        }
    }
}
