/*
 * Checks with events switched on that no event starts within 35 seconds of beat 8, and that in
 * beat 9 its intro comes only after the Box and its reward popup.
 */
namespace Tests;

public sealed class StoryGuestTests() : StoryTest(withEvents: true)
{
    [Fact]
    public void AGuestWhoIsDueWaitsForHisParcelToBeOpenedAndThenArrives()
    {
        Clock.UtcNow = new DateTime(2026, 3, 5, 1, 0, 0, DateTimeKind.Utc);
        SaveBefore(8);
        BootInto(8);
        Player.Wait(35f);
        Assert.True(IsAtRest && EventManager.Instance.CurrentEvents.Length == 0);

        PlayOnTo(9);
        Answered.Clear();
        BootInto(9, until: () => Top is EventIntroPopup);
        Assert.Equal(["The AI", "Box", nameof(RewardPopup)], Answered);
    }
}
