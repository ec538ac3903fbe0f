/*
 * Resets the bundle manager, points it at the server named in the build info and waits for its
 * manifest. Run calls Restart first and then polls the manager's manifest field, which is the only
 * sign of success. The job completes when the field is filled and fails when the timeout runs out.
 */
namespace Zimbler.Loading;

/// <summary>Starts the bundle manager afresh with the build's server, and fails when no manifest comes in time.</summary>
public sealed class InitializeAssetBundleManager(float timeout, params int[] dependencies) : Job(JobID, LocalisationEnum.Loading, dependencies)
{
    public const int JobID = 15;

    public override float Weight => 0.1f;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        AssetBundleManager bundles = AssetBundleManager.Instance;
        if (bundles != null)
        {
            Restart(bundles);
        }

        Logger.Info("Wait until Nimbral Manifest has been loaded...");
        // Real time keeps the limit independent of the time scale: with a timeout of 10, a start
        // at 100 gives up after 110.
        double end = Time.PreciseRealSeconds + timeout;
        yield return Wait.Until(() => HasManifest() || Time.PreciseRealSeconds > end);
        if (HasManifest())
        {
            Logger.Info("Nimbral Manifest has been loaded!");
            CompleteJob();
        }
        else
        {
            Logger.Error("Could not load Nimbral Manifest!");
            ThrowJobError();
        }

        // Without a manager this stays false, so the job fails after the full timeout.
        bool HasManifest() => bundles != null && bundles.AssetBundleManifestObject != null;
    }

    private static void Restart(AssetBundleManager bundles)
    {
        bundles.StopAllRoutines();
        bundles.CancelAllDownloads();
        // A manifest left from an earlier start would satisfy HasManifest at once, before the new
        // server has answered.
        bundles.AssetBundleManifestObject = null;

        BuildInfoData build = BuildTool.ReloadBuildInfo();
        var serverType = build.GetEnumValue<AssetBundleManager.ServerType>(GameInfoKeys.ServerAssetBundleServerType);
        var server = new AssetBundleManager.AssetBundleServerCredential
        {
            url = build.GetStringValue(GameInfoKeys.ServerAssetBundleUrl),
            username = build.GetStringValue(GameInfoKeys.ServerAssetBundleUsername),
            password = build.GetStringValue(GameInfoKeys.ServerAssetBundlePassword),
        };
        // Only these two server types take the credentials; with another type both fields keep
        // their values.
        if (serverType == AssetBundleManager.ServerType.OTAServer)
        {
            bundles.OTAServer = server;
        }
        else if (serverType == AssetBundleManager.ServerType.LiveServer)
        {
            bundles.CDNServer = server;
        }

        bundles.Initialize(serverType, build.GetBoolValue(GameInfoKeys.ServerAssetBundleUseLocalManifest));
    }
}
