namespace Zimbler.Loading;

/// <summary>A table of records that each stand for one template.</summary>
public abstract class ObjectsAsset<T> : Asset, IRecordTable
    where T : ObjectDetails
{
    public T[] m_ObjectDetails = [];

    public IEnumerable<DetailDescriptorBase> Records => m_ObjectDetails;
}
