namespace Zimbler.Data;

/// <summary>
/// Keeps one collection of static data current from three sources: the copy shipped with the game, the device copy in
/// <see cref="LocalData"/> and the backend. Taking a copy replaces the payload as a whole; whoever holds objects of the old
/// one keeps them.
/// </summary>
public abstract partial class StaticDataManagerBase<T, REP> : Singleton<T>
    where T : StaticDataManagerBase<T, REP>, new()
    where REP : StaticDataCache, new()
{
    private DataRepresentation? m_CurrentData;

    public static string Collection { get; } = "meta.StaticData_" + typeof(T).Name;

    public static string ShippedResource => "PreCache/" + Collection;

    public static int VersionNumber => StaticData.ToVersionNumber(BuildTool.BuildInfo.AppInfo.VersionId);

    /// <summary>The payload in use; an empty one until a copy has been read.</summary>
    protected REP Cache { get; private set; } = new();

    /// <summary>Beside the device copy lies the digest of the shipped copy as the last start found it.</summary>
    private static string ShippedDigestKey => Collection + ".shipped";

    /// <summary>Takes a collection's text as the payload and the device copy, if it can be used. Always calls back.</summary>
    public void UpdateLocalData(string? text, Action? callback)
    {
        if (Read(text) is { } copy)
        {
            Use(copy);
            KeepOnDevice(Collection, TextOf(copy));
        }
        callback?.Invoke();
    }

    protected override void Initialize()
    {
        var file = new ShippedFile(ShippedResource);
        if (!file.Exists)
        {
            Logger.Error($"PreCache for {Collection} does not exist.");
            return;
        }
        var result = file.TryRead(SerializerConstructor.GetSerializer(), out DataRepresentation? shipped);
        if (!Accepts(result, shipped?.StaticDataCacheInstance == null ? StaticDataCache.NoData : null))
        {
            Logger.Error("Failed to deserialize the pre cache.");
            return;
        }
        Use(shipped!);

        var deviceText = LocalData.GetLocalStaticData(Collection);
        var shippedText = TextOf(shipped!);
        var (digestBefore, digestNow) = (LocalData.GetLocalStaticData(ShippedDigestKey), DigestOf(shippedText));

        // A device copy that only repeats what was shipped then has nothing to say against what is shipped now.
        if (DigestOf(deviceText) != digestBefore && Read(deviceText) is { } device && device.Outranks(shipped!, winsTie: digestBefore == digestNow))
        {
            Use(device);
        }
        else
        {
            KeepOnDevice(Collection, shippedText);
        }
        KeepOnDevice(ShippedDigestKey, digestNow);

        // On the very first start the payload is initialised only when its first refresh ends.
        if (!string.IsNullOrEmpty(deviceText))
        {
            Cache.Initialize();
        }
    }

    private static DataRepresentation? Read(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return null;
        }
        var result = SerializerConstructor.GetSerializer().TryRead(text, out DataRepresentation? copy);
        return Accepts(result, copy?.StaticDataCacheInstance is { } data ? data.Fault : StaticDataCache.NoData) ? copy : null;
    }

    private static bool Accepts(JsonResult result, string? fault)
    {
        var isSound = result.Succeeded && fault == null;
        if (!isSound)
        {
            Logger.Error($"Error, static data is invalid: {(result.Succeeded ? $"{Collection} {fault}" : result)}");
        }
        return isSound;
    }

    private static string? TextOf(DataRepresentation copy)
    {
        var result = SerializerConstructor.GetSerializer().TryWrite(copy, out var text);
        if (!result.Succeeded)
        {
            Logger.Error($"{typeof(T).Name} error, static data is invalid: {result}");
        }
        return result.Succeeded ? text : null;
    }

    private static string DigestOf(string? text) => SaveDigests.Of(System.Text.Encoding.UTF8.GetBytes(text ?? ""));

    private static void KeepOnDevice(string key, string? text)
    {
        if (text != null && text != LocalData.GetLocalStaticData(key))
        {
            LocalData.SetLocalStaticData(key, text);
        }
    }

    private void Use(DataRepresentation copy)
    {
        m_CurrentData = copy;
        Cache = copy.StaticDataCacheInstance!;
    }

    /// <summary>One copy of the collection: its payload, and the app version and time it was made for.</summary>
    public sealed class DataRepresentation
    {
        [JsonKey("AppVersion")] private int m_AppVersion;
        [JsonKey("Timestamp")] private long m_Timestamp;
        [JsonKey("Data"), NotNull, Validate] private REP? m_Data;

        public int AppVersion => m_AppVersion;

        public long Timestamp => m_Timestamp;

        public REP? StaticDataCacheInstance => m_Data;

        internal bool Outranks(DataRepresentation other, bool winsTie) =>
            AppVersion == other.AppVersion && (Timestamp > other.Timestamp || (winsTie && Timestamp == other.Timestamp));
    }
}
