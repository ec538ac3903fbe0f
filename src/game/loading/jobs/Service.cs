namespace Zimbler.Loading;

/// <summary>The registry through which anyone finds the load that is running now.</summary>
public abstract class Service
{
    private static readonly Service?[] s_Services = new Service?[2];

    static Service() => World.OnReset(() => Array.Clear(s_Services));

    public abstract int ID { get; }

    public static void Provide(Service service) => s_Services[service.ID] = service;

    public static Service? GetService(int id) => s_Services[id];
}

/// <summary>A service with a slot of its own in the registry.</summary>
public abstract class Service<T, TID> : Service
    where T : Service
    where TID : IServiceIDProvider, new()
{
    public static int StaticID { get; } = new TID().ID;

    /// <summary>The service provided last, or nothing.</summary>
    public static T? Instance => GetService(StaticID) as T;

    public override int ID => StaticID;
}
