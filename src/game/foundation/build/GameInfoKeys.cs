namespace Zimbler.Foundation;

/// <summary>The names of a build's settings.</summary>
public static class GameInfoKeys
{
    public const string ServerAssetBundleUrl = "server.assetbundle.url";
    public const string ServerAssetBundleUseLocalManifest = "server.assetbundle.uselocalmanifest";
    public const string ServerAssetBundleClearCache = "server.assetbundle.clearcache";
    public const string ServerAssetBundleServerType = "server.assetbundle.servertype";
    public const string ServiceFyberAppId = "service.fyber.appid";
    public const string ServiceFyberSecurityToken = "service.fyber.securitytoken";
    public const string ServiceAppsflyerDevKey = "service.appsflyer.devkey";
    public const string ServiceAndroidFlurryKey = "service.flurry.androidkey";
    public const string ServiceIOSFlurryKey = "service.flurry.ioskey";
    public const string ServerAssetBundleUsername = "server.assetbundle.username";
    public const string ServerAssetBundlePassword = "server.assetbundle.password";
    public const string AppDevelopmentShowArbiscopeButton = "app.development.showarbiscopebutton";
    public const string AppDevelopmentShowMovementDebug = "app.development.showdebugcontrol";
    public const string AppDevelopmentDisplayFPS = "app.development.displayfps";
    public const string GamesparksUsername = "service.gamesparks.username";
    public const string GamesparksPassword = "service.gamesparks.password";
    public const string GamesparksApiKey = "service.gamesparks.apikey";
    public const string GamesparksApiSecret = "service.gamesparks.apisecret";
    public const string GamesparksPreviewBuild = "service.gamesparks.previewbuild";

    /// <summary>The address below which the themes that come as bundles lie.</summary>
    public const string ServerThemeBundleUrl = "server.themebundle.url";

    /// <summary>Whether analytics events are written to a file in the data folder.</summary>
    public const string AnalyticsLocalLog = "analytics.locallog";

    /// <summary>The text, with {0} for coins and {1} for gems, that game and backend both hash to confirm a gift.</summary>
    public const string GiftClaimTemplate = "server.gifts.claimtemplate";

    /// <summary>The store's page of details, with {0} for the application's identifier.</summary>
    public const string AppStoreLink = "app.store.link";

    /// <summary>The web address of the other platform's store.</summary>
    public const string AppStoreIOSAddress = "app.store.iosaddress";

    /// <summary>The settings that a build ships empty; see <see cref="LocalSettings"/>.</summary>
    public static IReadOnlyList<string> Credentials { get; } =
    [
        ServiceFyberAppId, ServiceFyberSecurityToken, ServiceAppsflyerDevKey, ServiceAndroidFlurryKey, ServiceIOSFlurryKey,
        ServerAssetBundleUsername, ServerAssetBundlePassword,
        GamesparksUsername, GamesparksPassword, GamesparksApiKey, GamesparksApiSecret,
    ];
}
