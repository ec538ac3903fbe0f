namespace Zimbler.Hub;

/// <summary>Stands in for the place of the wardrobe's plinth. A member of the room with the same name takes over.</summary>
public static class CostumePlinth
{
    extension(CostumeRoom room)
    {
        public Transform PlinthLocation => room.Transform;
    }
}
