using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One behaviour or property of a <see cref="Engine.SceneObject"/>. Override the callbacks that you need.</summary>
public abstract partial class Component : EngineObject
{
    private bool m_Enabled = true;

    /// <summary>Those of create, start and enable that have been made; enable is taken back by disable.</summary>
    private Callback m_Made;
    private bool m_Creating;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>The name of its object.</summary>
    public sealed override string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    [Authored]
    public bool Enabled
    {
        get => m_Enabled;
        set
        {
            if (!IsDestroyed)
            {
                m_Enabled = value;
                Refresh();
            }
        }
    }

    public bool IsActiveAndEnabled => m_Enabled && !IsDestroyed && SceneObject.ActiveInHierarchy;

    /// <summary>Between its enabled and its disabled callback, and not destroyed.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Destroys this component alone; its object stays.</summary>
    public void Destroy()
    {
        if (this is Transform)
        {
            Logger.Error($"[Transform] Destroy the object '{Name}', not its transform.", this);
        }
        else if (SceneObject.Components.Remove(this))
        {
            MarkDestroyed();
        }
    }

    public T? GetComponent<T>()
        where T : class => IsDestroyed ? null : SceneObject.GetComponent<T>();

    public T? GetComponentInParent<T>()
        where T : class => IsDestroyed ? null : SceneObject.GetComponentInParent<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class => IsDestroyed ? null : SceneObject.GetComponentInChildren<T>(includeInactive);

    public void GetComponents<T>(List<T> results)
        where T : class => SceneObject.GetComponents(results);

    public void GetComponentsInChildren<T>(List<T> results, bool includeInactive = false)
        where T : class => SceneObject.GetComponentsInChildren(results, includeInactive);

    internal void Prepare()
    {
        if (!IsDestroyed)
        {
            Call(Callback.Prepare);
        }
    }

    internal void Create()
    {
        if (!Made(Callback.Create) && !IsDestroyed && SceneObject.ActiveInHierarchy)
        {
            m_Made |= Callback.Create;
            m_Creating = true;
            Call(Callback.Create);
            m_Creating = false;
        }
    }

    /// <summary>Makes the enabled or disabled callback that the flags now ask for, if any.</summary>
    internal void Refresh()
    {
        if (!Made(Callback.Create) || m_Creating || IsDestroyed || IsActiveAndEnabled == IsRunning)
        {
            return;
        }

        IsRunning = !IsRunning;
        m_Made ^= Callback.Enable;
        if (IsRunning)
        {
            Callbacks.Join(this, Made(Callback.Start));
            Call(Callback.Enable);
        }
        else
        {
            Callbacks.Leave(this);
            Call(Callback.Disable);
        }
    }

    internal void Start()
    {
        if (IsRunning && !Made(Callback.Start))
        {
            m_Made |= Callback.Start;
            Callbacks.Join(this, started: true);
            Call(Callback.Start);
        }
    }

    internal void MarkDestroyed()
    {
        StopAllRoutines();
        IsDestroyed = true;
        IsRunning = false;
        if (Made(Callback.Create))
        {
            Callbacks.Leave(this);
            Graveyard.Add(this);
        }
    }

    internal bool Made(Callback callback) => (m_Made & callback) != 0;

    /// <summary>Makes one callback; an exception is logged and ends only that.</summary>
    internal void Call(Callback callback) =>
        Callbacks.Guard(this, (Target: this, Callback: callback), static call => call.Target.Dispatch(call.Callback));

    /// <summary>All fields are filled and nothing of its scene or copy is created yet. Runs on inactive objects too.</summary>
    protected virtual void OnPrepare()
    {
    }

    /// <summary>Once, when its object is active for the first time, even if the component is disabled.</summary>
    protected virtual void OnCreate()
    {
    }

    protected virtual void OnEnable()
    {
    }

    /// <summary>Once, before its first fixed step or frame.</summary>
    protected virtual void OnStart()
    {
    }

    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnFrame()
    {
    }

    /// <summary>After all frame callbacks, routines and animation.</summary>
    protected virtual void OnLateFrame()
    {
    }

    protected virtual void OnDisable()
    {
    }

    /// <summary>At the end of the frame in which it was destroyed, if it was ever created.</summary>
    protected virtual void OnDestroy()
    {
    }

    protected virtual void OnFocusChanged(bool focused)
    {
    }

    protected virtual void OnPauseChanged(bool paused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    // Inlined, so that the loop over thousands of frame callbacks pays for no switch.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void DispatchRepeating(Callback callback)
    {
        if (callback == Callback.Frame)
        {
            OnFrame();
        }
        else if (callback == Callback.LateFrame)
        {
            OnLateFrame();
        }
        else
        {
            OnFixedStep();
        }
    }

    private void Dispatch(Callback callback)
    {
        switch (callback)
        {
            case Callback.Prepare: OnPrepare(); break;
            case Callback.Create: OnCreate(); break;
            case Callback.Enable: OnEnable(); break;
            case Callback.Start: OnStart(); break;
            case Callback.Disable: OnDisable(); break;
            case Callback.Destroy: OnDestroy(); break;
            case Callback.FocusGained or Callback.FocusLost: OnFocusChanged(callback == Callback.FocusGained); break;
            case Callback.Paused or Callback.Resumed: OnPauseChanged(callback == Callback.Paused); break;
            case Callback.Quit: OnQuit(); break;
        }
    }
}
