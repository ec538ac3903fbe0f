namespace Engine;

/// <summary>Makes the values of a material global when it is switched on, so that content can set up a mood.</summary>
public sealed class GlobalMaterial : Component
{
    public Material? Material;

    protected override void OnEnable()
    {
        if (Material != null)
        {
            Material.Values.CopyTo(ShaderGlobals.Values);
        }
    }
}
