namespace Zimbler.Data;

/// <summary>What the eight static-data collections have in common.</summary>
public static class StaticData
{
    public const int Count = 8;

    /// <summary>The app version "1.2.3" as the number 1002003. A part that is absent or no number counts as 0.</summary>
    public static int ToVersionNumber(string? version)
    {
        var parts = (version ?? "").Split('.');
        return int.TryParse($"{Part(0):000}{Part(1):000}{Part(2):000}", out var number) ? number : 0;

        int Part(int index) => int.TryParse(parts.ElementAtOrDefault(index), out var part) ? part : 0;
    }

    /// <summary>Asks the backend for all collections side by side. Either callback may run before this returns.</summary>
    /// <param name="onProgress">Told after each collection how many have ended.</param>
    /// <param name="onDone">Called once, after the last.</param>
    public static void RefreshAll(Action<int>? onProgress, Action? onDone)
    {
        var completed = 0;
        EventDataManager.Instance.BeginUpdateFromGS(CountOne);
        GenericDataManager.Instance.BeginUpdateFromGS(CountOne);
        LevelManager.Instance.BeginUpdateFromGS(CountOne);
        QuestDataManager.Instance.BeginUpdateFromGS(CountOne);
        ReplicatorItemsManager.Instance.BeginUpdateFromGS(CountOne);
        ResourceManager.Instance.BeginUpdateFromGS(CountOne);
        ShipRoomDataManager.Instance.BeginUpdateFromGS(CountOne);
        StoreDataManager.Instance.BeginUpdateFromGS(CountOne);

        void CountOne()
        {
            completed++;
            onProgress?.Invoke(completed);
            if (completed == Count)
            {
                onDone?.Invoke();
            }
        }
    }
}
