/*
 * Checks that interface sounds start one frame after Play and that their sources are kept for
 * later sounds. One clip is played seventeen times a round, and the sources under the panel stack
 * are counted before and after the step.
 */
namespace Tests;

public sealed class InterfaceSoundTests : PanelTest
{
    [Fact]
    public void SoundsStartAFrameLaterOnSourcesThatGrowOnDemandAndAreUsedAgain()
    {
        AddFile("test/click.object", """
            { "components": { "UIAudioSource": { "m_Volume": 0.5, "m_Pitch": 1.25,
                "m_Clip": { "$type": "AudioClipBasic", "m_Clip": { "$type": "SilentClip" }, "m_Volume": 0.5, "m_Pitch": 2 } } } }
            """);
        UIAudioSource click = Content.Load<UIAudioSource>("test/click")!.Copy();
        List<AudioSource> sources = [];

        // The rounds end by running out, by StopAllAudio and by running out again. The count stays
        // at 17, so each later round uses the old sources.
        foreach (Action end in (Action[])[() => Run(1), UIAudioSource.StopAllAudio, () => Run(1)])
        {
            for (int i = 0; i < 17; i++)
            {
                click.Play();
            }

            Stack.GetComponentsInChildren(sources);
            Assert.Equal((17, 0), (sources.Count, sources.Count(source => source.IsPlaying)));
            Step();
            // The volumes multiply, 0.5 by 0.5. The pitches add their distances from 1: 1 + 0.25 +
            // 1 = 2.25.
            Assert.All(sources, source => Assert.Equal((true, 0.25f, 2.25f), (source.IsPlaying, source.Volume, source.Pitch)));
            end();
        }
    }
}
