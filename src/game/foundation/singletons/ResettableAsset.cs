namespace Zimbler.Foundation;

/// <summary>Base of the assets that play code writes to: configuration assets and sound clips.</summary>
public abstract class ResettableAsset : Asset;
