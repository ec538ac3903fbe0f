/*
 * On start it reads the build number from the buildInformation resource and hands it to Arbiscope
 * together with the configuration name. When the resource or its entry is missing, it logs an
 * error and keeps the authored version.
 */
namespace Zimbler.Foundation;

/// <summary>Shows the build number in the developer console.</summary>
public sealed class ZoriredLog : SceneSingleton<ZoriredLog>
{
    [Authored] private string m_Version = "";
    [Authored] private string m_BuildConfig = "";

    public string Version => m_Version;

    protected override void OnStart()
    {
        // Has to come first, since the next line shows the m_Version that it sets.
        ReadBuildNumber();
        Arbiscope.ApplicationData(0, "Build Number: " + m_Version);
        Arbiscope.ApplicationData(1, "Config: " + (m_BuildConfig.Length > 0 ? "/" + m_BuildConfig : ""));
    }

    private void ReadBuildNumber()
    {
        if (Resources.LoadText("buildInformation") is not { } text)
        {
            Logger.Error("[Application] buildInformation text asset missing. No build numbers available");
        }
        else if (JsonDictionary.ParseObject(text)?.GetValueOrDefault("buildNumber") is { } number)
        {
            // Interpolation accepts a JSON number as well as text: 123 and "123" both give "123".
            m_Version = $"{number}";
        }
        else
        {
            Logger.Error("[Application] buildInformation does not contain 'buildNumber' entry");
        }
    }
}
