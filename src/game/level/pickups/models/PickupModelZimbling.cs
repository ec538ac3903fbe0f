/*
 * Dresses itself on start from the planet's bean data, then on pickup collects itself and sets its
 * sound again before the base handles the rest.
 */
namespace Zimbler.Level;

/// <summary>A bean. It looks and squeaks like those of its planet.</summary>
public sealed class PickupModelZimbling : LevelPickup
{
    [Authored] private Transform m_ModelParent = null!;

    private CurrencyBType? m_Bean;

    public override void OnPickup()
    {
        Game.Collect(this);
        PrepareNextSqueak();
        base.OnPickup();
    }

    public void GetCorrectZimbleBean()
    {
        // Without a level or a bean type this stays null: model, effect and sound are left as they
        // are, while OnPickup still collects the pickup.
        m_Bean = LevelInPlay?.Sector.Planet.CurrencyBType;
        if (m_Bean != null)
        {
            PrepareNextSqueak();
            ModelType.m_EffectOnPickedUp = m_Bean.PickupInfo.ParticleEffectObject;
            Wear(m_Bean.ModelTemplate(Chance.Range(0, m_Bean.NumberOfModels)), m_ModelParent);
        }
    }

    protected override void OnStart() => GetCorrectZimbleBean();

    private void PrepareNextSqueak()
    {
        if (m_Bean != null)
        {
            CurrencyBType.OnPickupInfo info = m_Bean.PickupInfo;
            SetSound(m_Bean.OnPickupAudioClip, info.AudioMixerGroup, info.Volume, info.Pitch);
        }
    }
}
