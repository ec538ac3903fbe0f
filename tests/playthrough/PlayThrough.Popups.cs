/*
 * Answers whatever screen lies on top, one action or short sequence at a time. The main loop calls
 * Answer whenever the game is not at rest, and AnswerUntil calls it over and over until a
 * condition holds. A screen that needs several actions, such as the wardrobe, is simply met again
 * at the next call. What has no case here, or fails its guard, goes to the base class.
 */
namespace Tests;

// What he does with each screen that the story does not ask for.
public partial class PlayThrough
{
    /// <summary>After so many of a kind he hurries what can be hurried.</summary>
    private const int ShowsWatched = 4;

    protected override void Answer()
    {
        switch (Top)
        {
            case CostumeSelectionPopup { CurrentState: IntroOutroPanel.PanelStates.Active } when !IsHeldToLevelUp:
                Dress();
                break;
            case ReplicatorPopup when Player.CanClick("Spin"):
                Do("Wheel", () => Player.Click("Spin"));
                Watch("spins the wheel");
                break;
            // While the wheel cannot be spun he only waits; without this case the base class would
            // answer.
            case ReplicatorPopup:
                break;
            case ShopMain:
                Shop();
                break;
            case LocalAdvertPanel:
                Note("watches an advert");
                Player.Wait(5.2f);
                Player.Press(Key.Escape);
                break;
            case EventLevelPopup { CurrentState: IntroOutroPanel.PanelStates.Active } when Hub.TakesClicks:
                Player.Click("Gate");
                AnswerUntil(() => IsInALevel);
                break;
            case ComingSoonEventPopup:
                Do("The next guest", () => Player.Press(Key.Escape));
                break;
            case SatellitePopup:
                // Add is true only the first time, so he takes the advert once in the whole game
                // and OK at later visits.
                ClickOneOf(m_Done.Add("satellite's advert") ? "Advert" : "OK");
                break;
            case RoomUpgradePopup when Player.CanClick("Build"):
                Do("Build", () => Player.Click("Build"));
                Watch("upgrades a room");
                break;
            case RewardChoicePopup:
                Do("First choice", () => Player.Click(Top.GetComponentInChildren<RewardChoice>()!));
                break;
            case BoostActivationPopup or EventIntroPopup or AreYouSurePopup or BuyNowPopup or CinemaPosterPopup or EventRewardsPopup:
                ClickOneOf("Activate", "Next", "Yes", "OK");
                break;
            default:
                base.Answer();
                break;
        }
    }

    /// <summary>
    /// The deed must be worded as in Errands, where it was counted when he clicked the machine. The
    /// first four shows run undisturbed, and from the fifth on he clicks into the middle of the
    /// screen.
    /// </summary>
    private void Watch(string deed)
    {
        Player.Wait(0.7f);
        if (m_Book.Whole[deed] > ShowsWatched)
        {
            Player.ClickAt(0.5f, 0.5f);
        }
    }

    /// <summary>
    /// The condition is tested before the first answer, so nothing is clicked if it holds already.
    /// After 90 seconds of game time the test fails.
    /// </summary>
    private void AnswerUntil(Func<bool> done)
    {
        for (double end = Clock.Seconds + 90; !done(); Player.Wait(0.1f))
        {
            Assert.True(Clock.Seconds < end, $"He is stuck under {Top}:\n{m_Book.LastLines}");
            // The answers to these two call AnswerUntil themselves. Answering them here would
            // start the shopping or the click on the gate anew inside the one under way.
            if (Top is not (ShopMain or EventLevelPopup))
            {
                Answer();
            }
        }
    }

    /// <summary>
    /// The order of the names is the order of preference. If none can be clicked yet, nothing
    /// happens and a later call tries again.
    /// </summary>
    private void ClickOneOf(params string[] buttons)
    {
        if (Array.Find(buttons, button => Player.CanClick(button)) is { } offered)
        {
            Do($"{Top!.GetType().Name}: {offered}", () => Player.Click(offered));
            Player.Wait(0.2f);
        }
    }

    private void Dress()
    {
        // He looks around first. The first visit allows nothing but a level-up, be it of another outfit than his favourite.
        Player.Wait(0.5f);
        Player.WaitUntil(() => Player.CanClick("Wear") || Player.CanClick("Buy Level"));
        // One of the two buttons can be clicked by now, so without Wear it must be Buy Level.
        bool isALesson = !Player.CanClick("Wear");
        CostumeSelectionItem[] rail = [.. Top!.SceneObject.GetInterfacesInChildren<CostumeSelectionItem>()];
        int shown = Top.GetComponentInChildren<PageList>()!.Page;
        int wanted = Array.FindIndex(rail, item => item.Character == Favourite);
        if (shown != wanted && !isALesson)
        {
            // Goes one outfit along the rail per call: from 1 towards 4 he clicks 2, and from 4
            // towards 1 he clicks 3.
            Player.Click(rail[shown + Math.Sign(wanted - shown)]);
        }
        else if (CanLevelUp || isALesson)
        {
            // Noted before the purchase, hence the level plus one.
            Note("levels an outfit", $"{rail[shown].Character} {rail[shown].Character!.Level + 1}");
            Player.Click("Buy Level");
            Player.Wait(1f);
        }
        else
        {
            // Compared before the click, for Wear may change what is worn. The button is clicked
            // even if he has the favourite on already.
            if (Favourite != Worn)
            {
                Note("changes his outfit", Favourite);
            }

            Player.Click("Wear");
        }
    }

    /// <summary>The day's gift, a spin for each kind of money that he has plenty of, and all that he can swap.</summary>
    private void Shop()
    {
        Player.Wait(1f);
        if (Player.CanClick("Shelves/Gift"))
        {
            Take("Gift");
        }

        // Settled once, after the gift and before he spends anything. Each kind of money gives one
        // ware at most: 70 gems choose Prism, 45 Gold and 20 nothing. Silver needs 500 coins or
        // more, as CanSpare keeps back at least 200.
        string?[] wanted =
        [
            CanSpare(300) ? "Silver" : null,
            Wallet.CurrencyGems switch { >= 60 => "Prism", >= 30 => "Gold", _ => null },
            Wallet.Resource1 >= 10 ? "Moss" : null,
            Wallet.Resource2 >= 10 ? "Glass" : null,
            Wallet.Resource3 >= 12 ? "Pearls" : null,
        ];
        foreach (string ware in wanted.OfType<string>())
        {
            Note("buys in the shop", ware);
            Take(ware);
        }

        Player.Click("Close");
        // Waits for the shop to be gone, or the next Answer would find it on top and shop again.
        Player.WaitUntil(() => Top is not ShopMain);

        // Scrolls up to 20 times until the ware can be clicked. The purchase covers the shop with
        // other screens, so he first waits for it to leave the top and then answers until it is
        // back.
        void Take(string ware)
        {
            for (int turns = 0; turns < 20 && !Player.CanClick($"Shelves/{ware}"); turns++)
            {
                Player.Scroll(-2f);
                Player.Wait(0.3f);
            }

            Player.Click($"Shelves/{ware}");
            Player.WaitUntil(() => Top is not ShopMain);
            AnswerUntil(() => Top is ShopMain);
        }
    }
}
