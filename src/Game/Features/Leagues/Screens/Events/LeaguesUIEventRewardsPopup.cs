/*
 * Shows the pending event rewards with their total, and pays them in a single payment. Show copies
 * the pending rewards into eventRewards, and the rows, the total, the payment and the consumption
 * all use that copy. Collecting switches the button off, starts the coin effect with the payment
 * as its callback, and schedules Close; while that call waits, Show does nothing.
 */
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>Lists what the player has earned in events, and pays all of it at once.</summary>
public sealed class LeaguesUIEventRewardsPopup : LeaguesScreenPopup
{
    const float SecondsOfCoins = 2.25f;

    public Button CollectButton;
    public LeaguesUIEventRewardListView listVewController;
    public Label totalText;

    List<LeagueEventReward> eventRewards = [];

    /// <summary>Rewards that arrive meanwhile join the list; during the coins' flight they wait for the next showing.</summary>
    public void Show()
    {
        if (EVENTS_API.PendingRewards.Count == 0 || IsCallWaiting(nameof(Close))) return;
        Open();
        eventRewards = [.. EVENTS_API.PendingRewards];
        listVewController.ShowRewardsList(eventRewards);
        totalText.text = CreditsOf(eventRewards).InFull();
        CollectButton.interactable = true;
    }

    /// <summary>
    /// A waiting Close would otherwise keep Show from opening the popup again.
    /// </summary>
    protected override void OnDisable() => CancelCalls();

    /// <summary>
    /// The coins are summed first and converted to credits once.
    /// </summary>
    static decimal CreditsOf(IEnumerable<LeagueEventReward> rewards) => LeaguesEconomy.GetCreditsForCoinsMultiplier(rewards.Sum(reward => reward.GetAmount));

    void OnCollectClicked()
    {
        CollectButton.interactable = false;
        // Stages count from 1 here, and one without rewards is still listed, with the credits for
        // a sum of zero.
        var facts = Enumerable.Range(1, LeagueEvent.Stages)
            .ToDictionary(stage => $"Tier {stage} Total", object? (stage) => CreditsOf(eventRewards.Where(reward => reward.stage == stage)));
        CoinsEffects.Collect(totalText.Object, () =>
            Wallet.PayOnce(Math.Max(CreditsOf(eventRewards), 0), "Leagues Event Rewards Collect All", () => EVENTS_API.ConsumeAllPendingReward(eventRewards), facts: facts));
        CallLater(nameof(Close), SecondsOfCoins);
    }
}

/// <summary>The rows of the event rewards.</summary>
public sealed class LeaguesUIEventRewardListView : ScrollingList<LeagueEventReward, UIEventReward_grid_item>
{
    public void ShowRewardsList(List<LeagueEventReward> rewards) => ShowItems(rewards);

    protected override void Fill(UIEventReward_grid_item row, LeagueEventReward item, int index) => row.SetUpRewardItem(item);
}

/// <summary>The reward of one stage of an event.</summary>
public sealed class UIEventReward_grid_item : Component
{
    public Label dateTxt, machineNameTxt, tierTxt, awardAmountTxt;

    public void SetUpRewardItem(LeagueEventReward reward)
    {
        // A date of 0 stands for the present. Others are shifted from UTC by the clock's local
        // offset, so 23:00 on May 4 shows as May 5 where local time is two hours ahead.
        var date = reward.date == 0 ? DateTimeCheat.Now : JsonDictionary.ConvertToUTC(reward.date) + (DateTimeCheat.Now - DateTimeCheat.UtcNow);
        dateTxt.text = $"{date.Month}/{date.Day}/{date.Year % 100}";
        machineNameTxt.text = MachineName(reward.machine);
        // A reward over several stages shows its range: start 1 and stage 3 give "I-III". A start
        // of 0, or one equal to the stage, gives the single numeral.
        tierTxt.text = reward.startStage > 0 && reward.startStage < reward.stage ? $"{Roman(reward.startStage)}-{Roman(reward.stage)}" : Roman(reward.stage);
        awardAmountTxt.text = LeaguesEconomy.GetCreditsForCoinsMultiplier(reward.GetAmount).InFull();
    }
}
