namespace Zimbler.Foundation;

/// <summary>Names and version of the application. The game reads the version and the identifier; the rest is for build tools.</summary>
public sealed class AppInfoData
{
    public string ProductName = "";
    public string CompanyName = "";

    /// <summary>Three numbers with dots between them.</summary>
    public string VersionId = Application.Version;

    public string iOSApplicationIdentifier = "";
    public string AndroidApplicationIdentifier = "";
    public string AndroidKeystoreName = "";
    public string AndroidKeystorePass = "";
    public string AndroidKeyaliasName = "";
    public string AndroidKeyaliasPassword = "";
    public string ScriptingDefineSymbols = "";
    public bool InternalProfiler;
    public bool StackTraceError;
    public bool StackTraceAssert;
    public bool StackTraceWarning;
    public bool StackTraceLog;
    public bool StackTraceException;
}
