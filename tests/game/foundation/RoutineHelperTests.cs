/*
 * Tests the helpers that run work later: timed waits, per-frame updates, action chains, yield
 * budgets, routines, calls by method name and messages to objects. The tests move time themselves
 * with Step, Run or Clock.Advance, then look at what was recorded in a list or counter. Doorbell,
 * at the end, is the receiver for calls made by name.
 */
namespace Tests;

public sealed class RoutineHelperTests : WorldTest
{
    private readonly List<string> m_Calls = [];

    [Fact]
    public void Waits_count_real_time_and_never_end_inside_the_call()
    {
        // Game time stands still, so only waits on real time can finish.
        Time.Scale = 0f;
        // With local time three hours ahead of UTC, the two deadlines coincide only if At respects
        // the kind of the date it is given.
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(3), "", "");
        TimeUtils.Wait(TimeSpan.Zero, () => m_Calls.Add("now"));
        TimeUtils.At(Time.UtcNow.AddSeconds(1), () => m_Calls.Add("utc"));
        TimeUtils.At(Time.LocalNow.AddSeconds(1), () => m_Calls.Add("local"));
        // Even a wait of zero must not call back before Wait returns.
        Assert.Empty(m_Calls);

        Run(0.9f);
        Assert.Equal(["now"], m_Calls);
        Run(0.2f);
        Assert.Equal(["now", "utc", "local"], m_Calls);
        Assert.True(TimeUtils.Instance.SceneObject is { Name: "[TimeUtils]", IsPersistent: true, HideFlags: not 0 });
    }

    [Fact]
    public void An_update_begins_in_the_call_and_ends_at_the_first_false()
    {
        int calls = 0;
        // The first call happens here, the third returns false, and the remaining steps add none.
        TimeUtils.RunUpdate(() => ++calls < 3);
        Assert.Equal(1, calls);
        Step(10);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void The_last_step_of_a_chain_runs_idle_and_a_running_chain_cannot_be_changed()
    {
        var chain = new ActionChain();
        Action? next = null;
        // Keeping the continuation lets the test decide when the chain moves on.
        chain.Add(continuation => next = continuation);
        // Records that the last step gets no continuation and that the chain has already stopped
        // being in progress.
        chain.Add(continuation => m_Calls.Add($"{continuation == null} {chain.InProgress}"));
        chain.DoChain();
        // Both changes are ignored while the chain runs: "late" never appears and the chain stays
        // in progress.
        chain.Add(_ => m_Calls.Add("late"));
        chain.Clear();
        Assert.True(chain.InProgress);

        next!();
        // Using the same continuation twice must not run the last step again.
        next();
        Assert.Equal(["True False"], m_Calls);
    }

    [Fact]
    public void A_continuation_of_a_stopped_run_does_not_drive_the_next()
    {
        var chain = new ActionChain();
        List<Action?> kept = [];
        for (int run = 0; run < 2; run++)
        {
            // On the second pass this abandons a chain still waiting for its continuation, so that
            // new steps can be added.
            chain.Stop();
            chain.Add(kept.Add);
            chain.Add(_ => m_Calls.Add("end"));
            chain.DoChain();
        }

        // This continuation belongs to the stopped run and must not advance the current one.
        kept[0]!();
        Assert.Empty(m_Calls);
        kept[1]!();
        Assert.Single(m_Calls);
    }

    [Fact]
    public void A_budget_runs_out_by_the_clock_by_charges_or_by_force()
    {
        var timer = new YieldTimer(0.01f);
        Assert.False(timer.ShouldYield);
        Clock.Advance(0.006);
        Assert.False(timer.ShouldYield);
        // Moving the last yield back by 5 ms adds to the 6 ms on the clock, which passes the
        // budget of 10 ms. The copy has to carry this over.
        timer.OffsetLastYieldTime(-0.005f);
        Assert.True(timer.Copy().ShouldYield);

        YieldTimer never = YieldTimer.NeverYield;
        never.ForceYield();
        Assert.True(never.ShouldYield);
        // Resuming clears the forced yield.
        never.ResumedFromYield();
        Assert.False(never.ShouldYield);
        Assert.True(YieldTimer.AlwaysYield.ShouldYield);
    }

    [Fact]
    public void A_timed_action_ends_with_a_progress_of_exactly_one()
    {
        List<float> progress = [];
        IEnumerator<Wait> Steps()
        {
            // Steps of 0.1 s give 0.4 and 0.8; the third would be 1.2 and is held at 1.
            yield return Wait.For(new WaitForTimedAction(0.25f, false, (_, part) => progress.Add(part)));
            // The condition stays false, so only the timeout can end this wait. Two of the five
            // steps fall to it, 0.2 s of 0.25, and the sixth completes it.
            yield return Wait.For(new WaitForConditionalTimeout(0.25f, false, () => false));
        }

        Routine routine = TimeUtils.Run(Steps())!;
        Step(5, 0.1f);
        Assert.Equal([0.4f, 0.8f, 1f], progress);
        Assert.False(routine.IsDone);
        Step(1, 0.1f);
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void Delayed_calls_carry_their_argument_and_count_seconds_or_frames()
    {
        var bell = Spawn<Doorbell>();
        bell.InvokeQz("Ring", 1f, "second");
        bell.InvokeFrameQz("Ring", 2, "frames");
        // Asked for last but delivered first, because a delay of zero is due on the next step.
        bell.InvokeQz("Ring", 0f, "at once");
        Step();
        Assert.Equal(["at once"], bell.Rung);
        Step();
        Assert.Equal(["at once", "frames"], bell.Rung);
        Run(1f);
        Assert.Equal(3, bell.Rung.Count);
        Assert.False(bell.CheckInvokeQz("Ring"));

        // An unknown method name is logged, not thrown.
        bell.InvokeQz("Knock", 0f);
        ExpectError("Invoke could not find method:Knock in type:");
    }

    [Fact]
    public void Cancelling_forgets_every_call_of_the_name_but_stops_only_its_own()
    {
        (Doorbell mine, Doorbell other) = (Spawn<Doorbell>(), Spawn<Doorbell>());
        mine.InvokeQz("Ring", 0.1f, "a");
        other.InvokeQz("Ring", 0.1f, "b");
        mine.CancelInvokeQz("Ring");

        // Pending calls are looked up by name across both bells, so the other one no longer counts
        // as pending, although its call still arrives below.
        Assert.False(other.CheckInvokeQz("Ring"));
        Run(0.2f);
        Assert.Equal((0, 1), (mine.Rung.Count, other.Rung.Count));
    }

    [Fact]
    public void A_call_is_no_longer_pending_when_its_host_is_gone()
    {
        (Doorbell target, Doorbell host) = (Spawn<Doorbell>(), Spawn<Doorbell>());
        target.InvokeQz(host, "Ring", 5f, "a");
        Assert.True(target.CheckInvokeQz("Ring"));
        // The host carries the call, so deactivating it ends the call even though the target stays
        // active.
        host.SceneObject.SetActive(false);
        Assert.False(target.CheckInvokeQz("Ring"));
    }

    [Fact]
    public void The_messenger_reaches_inactive_objects()
    {
        var top = Spawn<Doorbell>();
        var below = Spawn<Doorbell>(parent: top.Transform);
        below.SceneObject.SetActive(false);

        top.BroadcastMessageToAll("Ring", "down");
        below.BroadcastMessageUpwardsToAll("Ring", "up");
        // Ring takes a string, so the number is not delivered; both lists still hold just "down"
        // and "up".
        top.SceneObject.SendMessageSafe("Ring", 5);

        Assert.All([top, below], bell => Assert.Equal(["down", "up"], bell.Rung));
    }

    private sealed class Doorbell : Component
    {
        public List<string> Rung { get; } = [];

        /// <summary>
        /// Found by its name as text, so renaming it means changing the strings in the tests.
        /// </summary>
        [Callable]
        private void Ring(string who) => Rung.Add(who);
    }
}
