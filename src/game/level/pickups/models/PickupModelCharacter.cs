namespace Zimbler.Level;

/// <summary>Whoever of the crew waits in this level.</summary>
public sealed class PickupModelCharacter : LevelPickup
{
    [Authored] private Transform m_ModelParent = null!;

    public override void OnPickup()
    {
        Game.Collect(this);
        base.OnPickup();
    }

    public void GetCorrectCharacter()
    {
        if (LevelInPlay?.Meta?.RescueCharacter is { } character)
        {
            InLevelCharacter.OnPickupInfo info = character.PickupInfo;
            SetSound(info.AudioClip, info.AudioMixerGroup, info.Volume, info.Pitch);
            ModelType.m_EffectOnPickedUp = info.ParticleEffectObject;
            Wear(character.ModelTemplate, m_ModelParent);
        }
    }

    protected override void OnStart() => GetCorrectCharacter();
}
