/*
 * Listens to the voices that play while courses are run, by hooking a collector to Stepped before
 * play begins. One test measures how loud creatures get, the other whether a creature is on screen
 * when it sounds. Both compare clip names with a list separated by spaces.
 */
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
                // The highest gain of each clip is kept, as a voice may grow louder or fade while
                // it plays.
                gains[voice.Clip] = MathF.Max(gains.GetValueOrDefault(voice.Clip), voice.Gain);
            }
        };

        Player.PlayToFinish();

        // In decibels, at its loudest tenth of a second. The music reaches about -19.
        Assert.All(sounds.Split(' '), name =>
        {
            (AudioClip clip, float gain) = Assert.Single(gains, heard => heard.Key.Name == name);
            // The gain is turned into decibels and added to the clip's own loudness: a gain of 0.5
            // takes off about 6. Assert.Single has already failed if the sound was never heard.
            Assert.InRange(clip.Heard().Chunk(AudioClip.FramesIn(0.1)).Max(Hearing.Loudness) + 20 * Math.Log10(gain), -26, -12);
        });
    }

    [Theory]
    [InlineData("solarsystem01-world2-level0", "Ferry/Manta", 22, "hail farewell")]
    [InlineData("solarsystem01-world3-level9", "Gulper/Body/Upper", 56, "roar bite bite")]
    public void AGreatOneIsHeardWhenItIsSeenAlsoAfterAFall(string level, string creature, int lastRow, string sounds)
    {
        List<string> heard = [];
        long last = 0;
        Player.StartLevel(level);
        Stepped += () =>
        {
            // A voice lasts for many steps; comparing serials lets it be noted once.
            foreach (AudioVoice voice in Audio.Voices.ToArray().Where(voice => voice.Serial > last && sounds.Contains(voice.Clip.Name)))
            {
                SceneObject body = SceneObject.Find($"/Decorations/{creature}")!;
                Vector3 place = CameraController.Instance.MainCamera.WorldToViewport(body.GetComponent<Renderer>()!.Bounds.Centre);
                bool isSeen = body.ActiveInHierarchy && place is { X: > 0f and < 1f, Y: > 0f and < 1f, Z: > 0f };
                // An unseen creature adds a longer text, which breaks the comparison below and
                // names the row.
                heard.Add(isSeen ? voice.Clip.Name : $"{voice.Clip.Name} out of nothing in row {Track.RowCurrentIndex}");
                last = voice.Serial;
            }
        };

        PlayPast();
        Hero.KillPlayer(ePlayerDeaths.Fall);
        // He must be back before lastRow, or the second PlayPast would have no stretch to play.
        // The sounds are then expected a second time.
        Player.PlayUntil(() => Hero.GameRunning && Track.RowCurrentIndex < lastRow);
        PlayPast();

        Assert.Equal($"{sounds} {sounds}", string.Join(' ', heard));

        void PlayPast()
        {
            Player.PlayToRow(lastRow);
            Player.Play(0.3f);
        }
    }
}
