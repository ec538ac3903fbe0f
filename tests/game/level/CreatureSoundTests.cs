namespace Tests;

/// <summary>What enemies, chasers and bosses say while their courses are played.</summary>
public sealed class CreatureSoundTests : GameTest
{
    [Theory]
    [InlineData("enemies", false, "squeal growl snap spit warble")]
    [InlineData("chases", true, "boing chirp roar")]
    [InlineData("arena", true, "thud roar beaten")]
    [InlineData("pool", true, "thud beaten")]
    public void EachIsPlayedLoudEnoughBesideTheMusic(string course, bool shoots, string sounds)
    {
        Dictionary<AudioClip, float> gains = [];
        Player.StartLevel($"proving-{course}");
        Player.Gunner.Shoots = Player.Gunner.UsesSkills = shoots;
        Stepped += () =>
        {
            foreach (AudioVoice voice in Audio.Voices)
            {
                gains[voice.Clip] = MathF.Max(gains.GetValueOrDefault(voice.Clip), voice.Gain);
            }
        };

        Player.PlayToFinish();

        // In decibels, at its loudest tenth of a second. The music reaches about -19.
        Assert.All(sounds.Split(' '), name =>
        {
            (AudioClip clip, float gain) = Assert.Single(gains, heard => heard.Key.Name == name);
            Assert.InRange(clip.Heard().Chunk(AudioClip.FramesIn(0.1)).Max(Hearing.Loudness) + 20 * Math.Log10(gain), -26, -12);
        });
    }
}
