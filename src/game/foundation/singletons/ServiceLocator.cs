namespace Zimbler.Foundation;

/// <summary>Hands out the services that the scene lists, by their class or any of its bases.</summary>
public sealed class ServiceLocator : SceneSingleton<ServiceLocator>
{
    private readonly Dictionary<Type, SceneObject?> m_ServiceByType = [];

    [Authored] private ServiceObject[] _services = [];

    public T? GetService<T>() where T : class
    {
        if (!m_ServiceByType.TryGetValue(typeof(T), out SceneObject? service))
        {
            Logger.Error($"The requested service {typeof(T).FullName} is not registered");
        }

        return service == null ? null : service.GetComponent<T>();
    }

    /// <summary>The first object that is added for a type keeps it.</summary>
    public void Add(Type type, SceneObject? service)
    {
        if (!m_ServiceByType.TryAdd(type, service))
        {
            Logger.Error($"[ServiceLocator] {type.FullName} is listed twice; keeping the first.");
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Array.ForEach(_services, Register);
    }

    private void Register(ServiceObject entry)
    {
        Type? type = ContentTypes.Find(entry.type);
        Logger.Info($"Adding type {type} from {entry.type} of {entry.service}");
        if (type == null)
        {
            Logger.Error("Could not find type with name " + entry.type);
            return;
        }

        Add(type, entry.service);
        do
        {
            type = type.BaseType;
        }
        while (type != null && type != typeof(Component) && m_ServiceByType.TryAdd(type, entry.service));
    }

    /// <summary>The name of a service's class and the object that carries it.</summary>
    public sealed class ServiceObject
    {
        public string type = "";
        public string prettyType = "";
        public SceneObject? service;
    }
}
