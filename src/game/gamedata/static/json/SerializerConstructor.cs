namespace Zimbler.Data;

/// <summary>Builds the serialiser for every read and write of static data.</summary>
public static class SerializerConstructor
{
    private static readonly Type[] s_NameableTypes =
        [.. typeof(INamedInData).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(INamedInData)))];

    public static GraphSerializer GetSerializer()
    {
        var serializer = new GraphSerializer();
        serializer.AddConverter(new SecureFloatProcessor());
        serializer.AddConverter(new SecureIntConverter());
        serializer.AddConverter(new SecureStringConverter());
        serializer.AllowTypes(s_NameableTypes);
        return serializer;
    }
}
