/*
 * Follows a server message with a gift from the fetch at sign-in, through the claim, to the gems
 * in the save file. The constructor writes the message file, starts the services and signs in, in
 * that order, so every test begins with the messages fetched. Tests that collect a gift also load
 * the save and wait until it is valid. Several restart the game on the same or a copied data
 * folder to see what really reached the disk.
 */
namespace Tests;

public sealed class GiftMessageTests : OnlineTest
{
    private readonly GameSparksMessages m_Messages;
    private readonly List<(bool, int, int)> m_Claims = [];

    public GiftMessageTests()
    {
        // B has no text and so is not valid; C carries the gems that the tests claim.
        DataFolder.Replace("backend/messages.json", """
            { "messages": [{ "id": "A", "text": "Hello" }, { "id": "B" }, { "id": "C", "text": "Key", "localise": true, "gems": 5 }] }
            """);
        StartServices();
        SignIn();
        m_Messages = GameSparksController.Instance.GameSparksManager!.GetModule<GameSparksMessages>()!;
    }

    [Fact]
    public void The_last_valid_message_comes_first_and_is_paid_only_once()
    {
        Assert.Equal(new GameSparksMessages.ServerMessage(true, "C", "Key", null, 5), m_Messages.GetMessageTop());

        Claim("C");
        Assert.Equal("A", m_Messages.GetMessageTop().MessageId);
        // C was paid the first time, so this claim is answered with failure and zero amounts, and
        // A stays on top.
        Claim("C");

        Assert.Equal([(true, 0, 5), (false, 0, 0)], m_Claims);
        ExpectError("no such message");
    }

    [Fact]
    public void A_collected_gift_is_on_disk_and_every_collector_is_answered()
    {
        KestraneSaveFile.Instance.Load();
        RunUntil(() => KestraneSaveFile.Instance.IsValid);
        var gift = new ServerGift("C");
        List<bool> answers = [];
        gift.Collect(answers.Add);
        // Called before the first claim can finish: this one is answered false straight away, the
        // first true later, which gives the order false, true, and only one claim is sent.
        gift.Collect(answers.Add);
        Step(5);
        Assert.Equal([false, true], answers);
        Assert.Single(Sent, request => request is LogEventRequest { EventKey: "ClaimServerMessage" });
        // The answer true must mean that the gems are already saved; the restart below reads them
        // back.
        Assert.False(KestraneSaveFile.Instance.IsDirty);

        Restart();
        KestraneSaveFile.Instance.Load();
        RunUntil(() => KestraneSaveFile.Instance.IsValid);
        Assert.Equal(5, Wallet.CurrencyGems);
    }

    [Fact]
    public void A_gift_is_not_claimed_by_a_game_that_cannot_save()
    {
        // Leaves a save on disk that this game can load but not write over. Claiming would use up
        // the gift without a way to keep the gems, so Collect must refuse before it sends
        // anything.
        FutureSave.Instance.Save(force: true);
        KestraneSaveFile.Instance.Load();
        RunUntil(() => KestraneSaveFile.Instance.IsValid);
        List<bool> answers = [];

        new ServerGift("C").Collect(answers.Add);
        Step(5);

        Assert.Equal([false], answers);
        Assert.DoesNotContain(Sent, request => request is LogEventRequest { EventKey: "ClaimServerMessage" });
    }

    [Fact]
    public void A_kill_in_any_frame_leaves_the_gift_either_paid_or_on_offer()
    {
        KestraneSaveFile.Instance.Load();
        RunUntil(() => KestraneSaveFile.Instance.IsValid);
        var data = (MemoryDataFolder)World.Doors.DataFolder;
        // Starts with the disk before the gift and gains a copy after each step, so each entry is
        // a state in which the game could have been killed.
        List<MemoryDataFolder> kills = [data.Copy()];
        Stepped += () => kills.Add(data.Copy());
        TimeUtils.Wait(TimeSpan.Zero, () => new ServerGift("C").Collect(_ => { }));
        Step(4);

        // Walks over a copy, because steps taken inside the loop may still add to the list, and
        // changing a list during its own foreach throws.
        foreach (MemoryDataFolder kill in kills.ToArray())
        {
            Restart(kill);
            Backend.Client = LocalBackend.InstallSignedIn();
            KestraneSaveFile.Instance.Load();
            RunUntil(() => KestraneSaveFile.Instance.IsValid);
            StartServices();
            Step(2);
            // Either no gems and C on offer, or gems and C gone; both at once or neither makes the
            // two sides differ.
            Assert.Equal(Wallet.CurrencyGems == 0, GameSparksMessages.Current!.GetMessageTop().MessageId == "C");
        }
    }

    [Fact]
    public void A_wrong_digest_is_a_failure_and_leaves_the_message()
    {
        // The digest fits the amounts except for its letter case, and that alone must make the
        // claim fail.
        Answer("ClaimServerMessage", $$"""{ "gems": 5, "d": "{{GameSparksMessages.ComputeDigest(0, 5).ToLowerInvariant()}}" }""");
        Claim("C");

        Assert.Equal([(false, 0, 0)], m_Claims);
        Assert.Equal("C", m_Messages.GetMessageTop().MessageId);
        ExpectError("digest");
    }

    [Fact]
    public void Fetches_keep_their_distance_whatever_the_wall_clock_does()
    {
        Answer("GetServerMessages", """{ "messages": [] }""");
        Clock.UtcNow += TimeSpan.FromDays(1);
        SignIn();
        // The faked reply is empty, so messages still pending show that no fetch was made although
        // the wall clock jumped a day ahead.
        Assert.True(m_Messages.HasPendingMessages);

        Clock.UtcNow -= TimeSpan.FromDays(5);
        // Sixty seconds really pass here, and that allows the fetch even with the wall clock set
        // back by days.
        Clock.Advance(60);
        SignIn();
        Assert.False(m_Messages.HasPendingMessages);
    }

    [Fact]
    public void A_reply_without_a_list_keeps_the_old_one()
    {
        Answer("GetServerMessages", """{ "messages": 3 }""");
        Clock.Advance(60);
        SignIn();

        ExpectError("Server Message Request returned data with no message list.");
        Assert.True(m_Messages.HasPendingMessages);
    }

    private void Claim(string id)
    {
        m_Messages.ClaimMessage(id, (success, coins, gems) => m_Claims.Add((success, coins, gems)));
        // The reply comes in a later step, so m_Claims is filled only after these.
        Step(2);
    }
}
