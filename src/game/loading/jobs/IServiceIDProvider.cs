namespace Zimbler.Loading;

/// <summary>Names the slot of the <see cref="Service"/> registry that a kind of service occupies.</summary>
public interface IServiceIDProvider
{
    int ID { get; }
}
