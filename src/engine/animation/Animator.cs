/*
 * Runs the layers of an AnimatorMachine over one shared pose. Parameters and running layers are
 * built from Machine when first needed and rebuilt when another machine is assigned, so code that
 * reads m_Layers goes through RunningLayers or LoadMachine first. Each frame StepAll calls
 * Advance, which moves the layers on, mixes them into the pose, applies it and only then lets the
 * layers tell of what happened. Switching off clears parameters and layers but keeps the arrays.
 */
namespace Engine;

/// <summary>Plays clips as a state machine says. It listens only while it is switched on, and starts afresh each time.</summary>
public sealed class Animator : Animated
{
    public AnimatorMachine? Machine;
    public float Speed = 1f;

    /// <summary>
    /// The machine from which m_Layers and m_Parameters were built. It lags behind Machine until
    /// LoadMachine runs.
    /// </summary>
    private AnimatorMachine? m_Running;
    private RunningLayer[] m_Layers = [];
    /// <summary>
    /// One number for each parameter, at the index that the machine's NumberOf gives. Bools and
    /// triggers are kept as 0 or 1.
    /// </summary>
    private float[] m_Parameters = [];

    public bool IsReady => IsActiveAndEnabled && Machine != null;

    private RunningLayer[] RunningLayers
    {
        get
        {
            LoadMachine();
            return m_Layers;
        }
    }

    [Callable]
    public void SetTrigger(string name) => SetFloat(name, 1f);

    public void ResetTrigger(string name) => SetFloat(name, 0f);

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1f : 0f);

    /// <summary>
    /// Stored as a float, so whole numbers beyond 16,777,216 may be rounded.
    /// </summary>
    public void SetInteger(string name, int value) => SetFloat(name, value);

    public void SetFloat(string name, float value)
    {
        // With an unknown name, or while the animator is not ready, Find gives -1 and the value is
        // dropped, not kept for later.
        if (Find(name) is var number and >= 0)
        {
            m_Parameters[number] = value;
        }
    }

    public bool GetBool(string name) => Find(name) is var number and >= 0 && m_Parameters[number] != 0f;

    /// <summary>
    /// As uint, -1 becomes 4,294,967,295, so one comparison rejects negative and too large layers
    /// alike. It also reads RunningLayers, which brings m_Layers up to date before the index is
    /// used.
    /// </summary>
    public AnimatorStateInfo GetState(int layer = 0) =>
        (uint)layer < RunningLayers.Length ? m_Layers[layer].Info : new AnimatorStateInfo("", "", 0f, 0f);

    /// <summary>-1 when there is no layer of that name.</summary>
    public AnimatorStateInfo GetState(string layerName) => GetState(GetLayerIndex(layerName));

    /// <summary>
    /// Asks the machine itself, so it works while the animator is switched off. The index fits
    /// m_Layers too, which is built in the same order.
    /// </summary>
    public int GetLayerIndex(string name) => Machine == null ? -1 : Array.FindIndex(Machine.Layers, layer => layer.Name == name);

    public float GetLayerWeight(int layer) => (uint)layer < RunningLayers.Length ? m_Layers[layer].Weight : 0f;

    /// <summary>From 0 to 1, for this animator alone.</summary>
    public void SetLayerWeight(int layer, float weight)
    {
        if ((uint)layer < RunningLayers.Length)
        {
            m_Layers[layer].Weight = Maths.Clamp01(weight);
        }
    }

    /// <summary>Enters a state without a transition.</summary>
    public void Play(string state, int layer = 0, float normalisedTime = 0f)
    {
        if (!IsReady)
        {
            return;
        }

        // A layer out of range ends in the same error as an unknown state.
        if ((uint)layer < RunningLayers.Length && Machine!.Layers[layer].NumberOf(state) is var number and >= 0)
        {
            m_Layers[layer].Enter(number, blendSeconds: 0f, normalisedTime);
        }
        else
        {
            Logger.ErrorOnce($"[Animator] {Name} has no state \"{state}\" in layer {layer}");
        }
    }

    /// <summary>Back to the first states and the rest pose. Triggers and bools are cleared, numbers too.</summary>
    public void Rebind()
    {
        // Only values are reset here; the layers and their behaviours stay the same objects.
        Restart();
        Pose.Clear();
        Pose.Apply(restoreRest: true);
    }

    /// <summary>This animator's own copy of the first state behaviour of a class.</summary>
    public T? GetBehaviour<T>()
        where T : StateBehaviour => GetBehaviours<T>().FirstOrDefault();

    public IEnumerable<T> GetBehaviours<T>()
        where T : StateBehaviour => RunningLayers.SelectMany(layer => layer.States).SelectMany(state => state.Behaviours).OfType<T>();

    protected override void OnDisable()
    {
        base.OnDisable();
        Restart();
    }

    private protected override void Advance(float seconds)
    {
        // All three passes go over this one array, even if m_Layers is replaced in between.
        var layers = RunningLayers;
        foreach (var layer in layers)
        {
            // At a Speed of 2, a frame of 0.02 seconds moves the layers on by 0.04. Evaluate
            // passes 0, so they stay where they are.
            layer.Advance(seconds * Speed, m_Parameters);
        }

        // The pose is emptied before the layers add their shares, or the last frame's would still
        // be in it.
        Pose.Clear();
        foreach (var layer in layers)
        {
            layer.Mix();
        }

        Pose.Apply(restoreRest: true);
        // Comes last, so whatever Tell calls finds every layer advanced and the new pose on the
        // objects.
        foreach (var layer in layers)
        {
            layer.Tell();
        }
    }

    private void Restart()
    {
        Array.Clear(m_Parameters);
        foreach (var layer in m_Layers)
        {
            layer.Reset();
        }
    }

    private void LoadMachine()
    {
        // Another machine means new arrays: parameters start at 0, and layer weights and states
        // set before are lost.
        if (m_Running != Machine)
        {
            m_Running = Machine;
            m_Parameters = new float[Machine == null ? 0 : Machine.Parameters.Count];
            m_Layers = Machine == null
                ? []
                : [.. Machine.Layers.Select((layer, number) => new RunningLayer(this, layer, number, Pose))];
        }
    }

    private int Find(string parameter)
    {
        // Not being ready is no error and is not logged; an unknown name is, once.
        if (!IsReady)
        {
            return -1;
        }

        LoadMachine();
        int number = Machine!.NumberOf(parameter);
        if (number < 0)
        {
            Logger.ErrorOnce($"[Animator] {Name} has no parameter \"{parameter}\"");
        }

        return number;
    }
}
