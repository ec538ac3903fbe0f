namespace Zimbler.Loading;

/// <summary>The registry slot of the current <see cref="LoadingService"/>.</summary>
public sealed class LoadingServiceProvider : IServiceIDProvider
{
    public int ID => 0;
}
