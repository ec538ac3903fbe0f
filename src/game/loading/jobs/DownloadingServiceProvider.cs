namespace Zimbler.Loading;

/// <summary>The registry slot of the <see cref="DownloadingService"/>.</summary>
public sealed class DownloadingServiceProvider : IServiceIDProvider
{
    public int ID => 1;
}
