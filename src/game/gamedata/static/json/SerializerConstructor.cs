namespace Zimbler.Data;

/// <summary>Builds the serialiser for every read and write of static data.</summary>
public static class SerializerConstructor
{
    private static readonly Type[] s_Families =
    [
        typeof(CostItem), typeof(RewardItem), typeof(DynamicStoreCondition),
        typeof(Quest), typeof(QuestAppearanceTrigger), typeof(InspectableStoryQuestAction),
    ];

    // Text from the backend names classes, so only the game's own kinds of these families can be named.
    private static readonly Type[] s_NameableTypes =
        [.. typeof(Quest).Assembly.GetTypes().Where(type => !type.IsAbstract && s_Families.Any(type.IsSubclassOf))];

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
