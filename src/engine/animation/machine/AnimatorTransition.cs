using System.Globalization;

namespace Engine;

/// <summary>A way from one state, or from any, into another.</summary>
public sealed class AnimatorTransition
{
    /// <summary>Left out: from any state.</summary>
    public string? From;

    public string To = "";

    /// <summary>Conditions that must all hold: "Open", "!Open", "Jump &amp; Height &gt; 2"; also &lt;, == and !=.</summary>
    public string When = "";

    /// <summary>Waits until the clip has reached its end.</summary>
    public bool AtEnd;

    /// <summary>Seconds in which the old pose turns into the new one.</summary>
    public float Blend;

    private Condition[] m_Conditions = [];
    private int m_From;
    private bool m_Triggered;

    internal int Target { get; private set; }

    internal void Link(AnimatorMachine machine, AnimatorLayer layer)
    {
        m_From = From == null ? -1 : layer.Require(From);
        Target = layer.Require(To);
        m_Conditions = [.. When.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(text => Condition.Read(text, machine))];
        m_Triggered = m_Conditions.Any(condition => condition.IsTrigger);
    }

    /// <summary>Whether the way is open now. If so, its triggers are used up.</summary>
    internal bool TryTake(int state, bool atEnd, float[] parameters)
    {
        // From any state, only a trigger restarts the target: a bool that stays true would hold it at its first frame.
        bool leadsFromHere = m_From < 0 ? Target != state || m_Triggered : m_From == state;
        if (!leadsFromHere || (AtEnd && !atEnd))
        {
            return false;
        }

        foreach (var condition in m_Conditions)
        {
            if (!condition.Holds(parameters))
            {
                return false;
            }
        }

        foreach (var condition in m_Conditions)
        {
            if (condition.IsTrigger)
            {
                parameters[condition.Parameter] = 0f;
            }
        }

        return true;
    }

    private readonly record struct Condition(int Parameter, bool IsTrigger, char Test, float Limit)
    {
        public static Condition Read(string text, AnimatorMachine machine)
        {
            var (name, test, limit) = text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
            {
                [['!', .. var flag]] => (flag, '=', 0f),
                [var flag] => (flag, '!', 0f),
                [var value, var sign and ("<" or ">" or "==" or "!="), var number]
                    when float.TryParse(number, CultureInfo.InvariantCulture, out float parsed) => (value, sign[0], parsed),
                _ => throw new ContentException($"cannot read the condition \"{text.Trim()}\""),
            };
            return new Condition(machine.Require(name), machine.Parameters[name] == AnimatorParameterType.Trigger, test, limit);
        }

        public bool Holds(float[] parameters) => Test switch
        {
            '<' => parameters[Parameter] < Limit,
            '>' => parameters[Parameter] > Limit,
            '=' => parameters[Parameter] == Limit,
            _ => parameters[Parameter] != Limit,
        };
    }
}
