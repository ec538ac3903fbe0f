namespace Zimbler.Economy;

/// <summary>The coloured segments of a wheel, its children: each shows its prize's rarity and can light up.</summary>
public sealed class PrizeSegmentParent : Component
{
    private int m_Lit = -1;

    public int[] Rarities { get; set; } = [];

    public void LightOn(int segment) => m_Lit = segment;

    public void LightOff(int segment) => m_Lit = m_Lit == segment ? -1 : m_Lit;

    // Every frame, because an animator forgets its parameters whenever it is switched off.
    protected override void OnFrame()
    {
        for (int i = 0; i < Math.Min(Transform.ChildCount, Rarities.Length); i++)
        {
            Animator segment = Transform.GetChild(i).GetComponent<Animator>()!;
            segment.SetInteger("Rarity", Rarities[i]);
            segment.SetBool("LightOn", i == m_Lit);
        }
    }
}
