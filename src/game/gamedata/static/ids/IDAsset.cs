namespace Zimbler.Data;

/// <summary>Stands for one thing of the game. There is one object for each, so they are compared by identity.</summary>
public abstract class IDAsset : Asset
{
    public string ID => Name;

    public override string ToString() => ID;
}
