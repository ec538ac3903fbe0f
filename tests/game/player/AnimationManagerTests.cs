/*
 * Checks how AnimationManager groups clips by the endings of their names, and what its play and
 * query methods report. The constructor builds a model from small files, with a ClipPlayer that
 * does not start by itself, and most checks run on that copy.
 */
namespace Tests;

public sealed class AnimationManagerTests : WorldTest
{
    private readonly AnimationManager m_Manager;

    public AnimationManagerTests()
    {
        AddFile("A_B.clip", """{ "Length": 2 }""");
        AddFile("A_B_In.clip", """{ "Length": 1 }""");
        AddFile("model.object", """
            { "components": {
              "ClipPlayer": { "PlayOnEnable": false, "Clips": ["A_B", "A_B_In"] },
              "AnimationManager": { "m_Animation": ".", "m_AnimationList": [
                { "m_Name": "A_B_Variant1" }, { "m_Name": "A_B", "m_Speed": 2, "m_Loop": true, "m_variantWeighting": 3 },
                { "m_Name": "A_B_In" }, { "m_Name": "A_B_Out2" } ] } } }
            """);
        m_Manager = Content.Load<SceneObject>("model")!.Copy().GetComponent<AnimationManager>()!;
        Step();
    }

    [Fact]
    public void ClipsAreGroupedByTheirEndingsAndDrawnByWeight()
    {
        AnimationManager.AnimationGrouping group = m_Manager.FindAnimation("A_B")!;

        Assert.Equal(("A_B_In", null), (group.animIn?.m_Name, group.animOut));
        // The variant's own entry sets neither speed nor loop; it takes both from A_B.
        Assert.Equal((2f, true), (group.variations.Single().m_Speed, group.variations.Single().m_Loop));
        // Out2 is not an ending that the grouping knows, so this clip forms a group of its own and
        // animOut stays null.
        Assert.NotNull(m_Manager.FindAnimation("A_B_Out2"));
        // A weight of 3 favours the main clip, but the exact 16 also depends on the sequence of
        // random draws.
        Assert.Equal(16, Enumerable.Range(0, 20).Count(_ => group.GetRandomAnim() == group.anim));
        // The time is the clip's length of 2, not divided by its speed of 2; an unknown name gives
        // 0.
        Assert.Equal((2f, 0f), (m_Manager.AnimationTime("A_B"), m_Manager.AnimationTime("A_C")));
    }

    [Fact]
    public void TheHerosListKnowsHisClips()
    {
        AnimationManager clips = Content.Load<SceneObject>("hero/animation/clips")!.Copy().GetComponent<AnimationManager>()!;
        clips.PreLoadAnimationFor(Content.Load<SceneObject>("hero/zimbler")!.Copy().GetComponentInChildren<Animator>()!);

        Assert.Equal(4, clips.FindAnimation("OnFoot_Jump")!.variations.Count);
        Assert.Equal(Content.Load<AnimationClip>("hero/animation/Death_Generic")!.Length, clips.AnimationTime("Death_Generic"));
    }

    [Fact]
    public void PlayingStartsNothingButStopsARepeatedClip()
    {
        // PlayAnimation records the name as current but starts no clip.
        m_Manager.PlayAnimation("A_B", 1f, false);
        Assert.Equal(("A_B", false), (m_Manager.CurrentAnimation, m_Manager.IsPlayingTypeOf("A_B")));

        // The entry clip counts as the type A_B because it belongs to that group, while IsPlaying
        // asks for the exact clip.
        m_Manager.Animation!.Play("A_B_In");
        Assert.Equal((true, false), (m_Manager.IsPlayingTypeOf("A_B"), m_Manager.IsPlaying("A_B")));

        m_Manager.Animation.Play("A_B");
        // A_B is still the current name, so asking for it again stops the clip that was just
        // started.
        m_Manager.PlayAnimation("A_B", 1f, false);
        Assert.False(m_Manager.IsPlaying("A_B"));
    }
}
