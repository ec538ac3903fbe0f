using System.Diagnostics;

namespace Zimbler.Loading;

// Finding instances that were destroyed when they should have been returned.
public sealed partial class AssetPool
{
    /// <summary>Slow: every take and return looks for lost instances, and every take notes who made it.</summary>
    public bool DebugLostAssets { get; set; }

    public bool HasLostAssets => m_AllAssets.Exists(token => token.Asset == null);

    /// <summary>Logs one error that lists them, and answers how many there are.</summary>
    public int CheckForLostAssets()
    {
        List<AssetToken> lost = m_AllAssets.FindAll(token => token.Asset == null);
        if (lost.Count > 0)
        {
            Logger.Error($"[TrackBuilder] AssetPool:{PoolName} has {lost.Count} missing asset instance(s). Assets from pools should NEVER be "
                + "destroyed manually, always returned. You need to find what object is destroying the asset requested at:\n"
                + string.Join('\n', lost.Select(token => $"Instance {token.Instance} Taken At: {token.Name} - {token.DebugTakenStackTrace}")));
        }

        return lost.Count;
    }

    private static string DescribeTaker()
    {
        var trace = new StackTrace(fNeedFileInfo: true);
        StackFrame? taker = Array.Find(trace.GetFrames(), frame => frame.GetMethod()?.DeclaringType != typeof(AssetPool));
        return $"{taker?.GetFileName()}({taker?.GetFileLineNumber()},{taker?.GetFileColumnNumber()}): \n{trace}";
    }

    private InvalidOperationException Exhausted()
    {
        int lost = CheckForLostAssets();
        return new($"Asset Pool: {PoolName} exhausted all {ActualInstances} instances. " + (lost == 0
            ? "Build larger pools or return some earlier."
            : $"{lost} Assets are being destroyed instead of being returned to the pool which is very bad!"));
    }
}
