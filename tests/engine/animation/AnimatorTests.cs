namespace Tests;

public sealed class AnimatorTests : WorldTest
{
    private readonly Animator m_Animator;

    public AnimatorTests()
    {
        AddFile("frog.animator", """
            { "Parameters": {"Jump": "Trigger", "Croak": "Trigger", "Tired": "Bool", "Height": "Int"},
              "Layers": [
                { "States": [
                    {"Name": "Idle"},
                    {"Name": "Hop", "Tag": "Air", "Clip": {"Tracks": {":position": "0: 0 8 0 | 1: 0 8 0"}}},
                    {"Name": "Yawn", "Clip": {"Length": 0.125}, "Behaviours": [{"$type": "StateDiary"}]},
                    {"Name": "Leap", "Clip": {"Tracks": {":position": "0: 0 | 1: 0 30 0"}}, "Loop": true},
                    {"Name": "Croak"}, {"Name": "Sleep"}],
                  "Transitions": [
                    {"When": "Tired", "To": "Sleep"},
                    {"From": "Idle", "When": "Jump & Height > 2", "To": "Leap"},
                    {"From": "Idle", "When": "Jump", "To": "Hop", "Blend": 0.5},
                    {"From": "Idle", "When": "Croak", "To": "Croak"},
                    {"From": "Hop", "When": "Croak", "To": "Croak", "Blend": 0.5},
                    {"From": "Sleep", "When": "!Tired", "To": "Idle"},
                    {"From": "Yawn", "AtEnd": true, "To": "Idle"},
                    {"From": "Hop", "AtEnd": true, "To": "Idle"}] },
                { "Weight": 0.5, "States": [{"Name": "Plain"}, {"Name": "Sunk", "Clip": {"Tracks": {":position": "0: 0 -4 0"}}}] }] }
            """);
        m_Animator = Spawn<Animator>();
        m_Animator.Machine = Content.Load<AnimatorMachine>("frog");
    }

    private string State => m_Animator.GetState().Name;

    private float Height => m_Animator.Transform.LocalPosition.Y;

    [Fact]
    public void ABlendMovesThePoseAndTheNameChangesWhenItHasEnded()
    {
        m_Animator.SetTrigger("Jump");
        Run(0.25f, 0.0625f);
        Assert.Equal(("Idle", 4f), (State, Height));
        Run(0.25f, 0.0625f);
        Assert.Equal((new AnimatorStateInfo("Hop", "Air", 1f, 0.5f), 8f), (m_Animator.GetState(), Height));
        Run(0.6f);
        Assert.Equal(("Idle", 0f), (State, Height));
    }

    [Fact]
    public void EachBlendStartsAtThePoseThatWasShown()
    {
        for (int round = 0; round < 2; round++)
        {
            m_Animator.SetTrigger("Jump");
            Run(0.25f, 0.0625f);
            Assert.Equal(4f, Height);
            m_Animator.SetTrigger("Croak");
            Run(0.25f, 0.0625f);
            Assert.Equal(2f, Height);

            m_Animator.SetBool("Tired", true);
            Step();
            m_Animator.SetBool("Tired", false);
            Step();
        }
    }

    [Fact]
    public void ATriggerWaitsUntilATransitionUsesIt()
    {
        m_Animator.SetBool("Tired", true);
        m_Animator.SetTrigger("Jump");
        m_Animator.SetInteger("Height", 3);
        Step(5);
        Assert.Equal("Sleep", State);

        m_Animator.SetBool("Tired", false);
        Step();
        Run(1.5f, 0.0625f);
        Assert.Equal(("Leap", 1.5f, 15f), (State, m_Animator.GetState().NormalisedTime, Height));
        Assert.False(m_Animator.GetBool("Jump"));
    }

    [Fact]
    public void OnlyTriggersSetAfterSwitchingOnCount()
    {
        m_Animator.SceneObject.SetActive(false);
        m_Animator.SetTrigger("Jump");
        m_Animator.SceneObject.SetActive(true);
        m_Animator.SetTrigger("Croak");
        Run(0.7f);
        Assert.Equal("Croak", State);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SwitchingOffOrRebindingStartsAfresh(bool rebind)
    {
        m_Animator.Play("Hop");
        Step();
        m_Animator.SetBool("Tired", true);
        if (rebind)
        {
            m_Animator.Rebind();
        }
        else
        {
            m_Animator.SceneObject.SetActive(false);
            m_Animator.SceneObject.SetActive(true);
        }

        Step();
        Assert.Equal(("Idle", false, 0f), (State, m_Animator.GetBool("Tired"), Height));
    }

    [Fact]
    public void ALayerLiesOverThoseBelowByItsWeight()
    {
        m_Animator.Play("Hop");
        m_Animator.Play("Sunk", layer: 1);
        m_Animator.Evaluate();
        Assert.Equal(2f, Height);
    }

    [Fact]
    public void EachAnimatorTellsItsOwnBehaviours()
    {
        var other = Spawn<Animator>();
        other.Machine = m_Animator.Machine;
        m_Animator.Play("Yawn");
        Step(4, 0.0625f);
        Assert.Equal("(Yawn..Yawn)", m_Animator.GetBehaviour<StateDiary>()!.Text);
        Assert.Equal("", other.GetBehaviour<StateDiary>()!.Text);
    }

    [Fact]
    public void UnknownNamesAreToldOnce()
    {
        m_Animator.SetTrigger("Fly");
        m_Animator.SetTrigger("Fly");
        m_Animator.Play("Swim");
        Assert.Equal((1, 1, "Idle"), (ExpectError("Fly"), ExpectError("Swim"), State));
    }

    [Fact]
    public void PlayingAllocatesNothing()
    {
        void Jump()
        {
            m_Animator.SetTrigger("Jump");
            Run(1.2f);
        }

        Jump();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Jump();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private sealed class StateDiary : StateBehaviour
    {
        public string Text { get; private set; } = "";

        public override void OnEntered(Animator animator, AnimatorStateInfo state, int layer) => Text += $"({state.Name}";

        public override void OnUpdated(Animator animator, AnimatorStateInfo state, int layer) => Text += ".";

        public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => Text += $"{state.Name})";
    }
}
