/*
 * Moves a follower along a straight path of 100 units by setting its Distance, and checks what the
 * keyframe lists bound to that path do as it passes. Follow builds the whole set: path, list and
 * handler on one object, the mover on a child, and a pair that ties list and target together. Each
 * assignment to Distance counts as one step, however far it leads, so no game time has to run.
 */
namespace Tests;

public sealed class KeyframeTests : WorldTest
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(20, 2)]
    [InlineData(100, 3)]
    public void ValuesBlendBetweenSortedKeyframesAndThoseBeyondThePathAreIgnored(float distance, float speed)
    {
        // The keyframes come unsorted, and the one at 200 lies beyond the path. At 20, halfway
        // between 10 and 30, the speed is 2; at 0 the first value holds; at 100 it stays 3, where
        // a blend towards 9 would give about 5.5.
        ChaseHandlerPath mover = Follow("MoveSpeedKeyframeList", """{ "Position": 30, "Value": 3 }, { "Position": 200, "Value": 9 }, { "Position": 10, "Value": 1 }""");

        // Starting from 50 makes 0 and 20 a move backwards, so the value must follow the distance
        // in both directions.
        mover.Distance = 50;
        mover.Distance = distance;

        Assert.Equal(speed, mover.speed, 0.01f);
    }

    [Fact]
    public void EventsThatArePassedInOneStepAllFireInOrderAndNeverAgain()
    {
        // The keyframes lie at 30, 10, 20 and 90, and each sends its own digit, so the names heard
        // tell the order of firing.
        ChaseHandlerPath mover = Follow("TriggerKeyframeList", string.Join(',', ((int[])[3, 1, 2, 9]).Select(at =>
            $$"""{ "Position": {{at * 10}}, "Value": { "m_Type": "FireTrigger", "m_Receiver": "./Mover", "m_Camera": "{{at}}" } }""")));
        TriggerEar ear = mover.SceneObject.AddComponent<TriggerEar>();

        mover.Distance = 35;
        // Going back and passing the same stretch again must add nothing to what was heard.
        mover.Distance = 0;
        mover.Distance = 35;

        Assert.Equal(["1", "2", "3"], ear.Heard);
    }

    [Fact]
    public void OfSeveralClipsThatArePassedInOneStepTheFirstPlays()
    {
        AddFile("wave.clip", """{ "Length": 1 }""");
        AddFile("bow.clip", """{ "Length": 1 }""");
        ChaseHandlerPath mover = Follow("AnimationKeyframeList", """
            { "Position": 10, "Value": { "m_AnimationName": "wave" } }, { "Position": 20, "Value": { "m_AnimationName": "bow" } }
            """);
        ClipPlayer player = mover.SceneObject.AddComponent<ClipPlayer>();
        // The player holds the clips in the opposite order, so "wave" can win only by its
        // keyframe's position.
        player.Clips = [Content.Load<AnimationClip>("bow")!, Content.Load<AnimationClip>("wave")!];

        mover.Distance = 25;

        Assert.Equal("wave", player.DefaultClip?.Name);
    }

    [Fact]
    public void AListIsBoundOnceToItsOwnPathAndAFittingTarget()
    {
        ChaseHandlerPath mover = Follow("MoveSpeedKeyframeList", "");
        PathHandler handler = mover.pathList[0]!;
        ScaleKeyframeList scale = handler.SceneObject.AddComponent<ScaleKeyframeList>(), foreign = Spawn<SplinePath>().SceneObject.AddComponent<ScaleKeyframeList>();

        // The order of the calls matters. A list on another path is refused, then a target that is
        // no Transform; the third call binds, and the fourth fails although its target fits,
        // because the list is already bound.
        Assert.Equal([false, false, true, false], [
            handler.AddMovingObject(foreign, mover.Transform), handler.AddMovingObject(scale, mover),
            handler.AddMovingObject(scale, mover.Transform), handler.AddMovingObject(scale, handler.Transform)]);

        // Giving the handler another path drops the pairs made for the old one.
        handler.GetPath = foreign.Path;
        Assert.Empty(handler.GetPairs);
    }

    private ChaseHandlerPath Follow(string list, string keyframes) => MakeObject($$"""
        { "components": {
            "SplinePath": { "m_Points": [[0, 0, 0], [0, 0, 100]] }, "{{list}}": { "Keyframes": [{{keyframes}}] },
            "PathHandler": { "_pairs": { "List": ".", "Target": "./Mover:ChaseHandlerPath" } } },
          "children": [{ "name": "Mover", "components": { "ChaseHandlerPath": { "pathList": ".." } } }] }
        """).GetComponentInChildren<ChaseHandlerPath>()!;
}
