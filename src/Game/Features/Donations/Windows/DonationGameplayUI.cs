using System.Collections;
using static Brightwin.Donations25Manager;

namespace Brightwin;

/// <summary>The donations' button beside the reels: whom the player gives to, and now and then a word about who could use it.</summary>
public sealed class DonationGameplayUI : Component
{
    const float SecondsOfReminder = 5, SecondsOfMaxed = 4.5f, SecondsToRead = 2, ChanceOfMaxed = 0.15f;
    const int RemindersInTen = 3;

    public SceneObject button, NotDonatingIcon, Notifier, DonationsTooltip, MaxxedGroup, PityGroup;
    public UIDonorPlayerGridItem DonatingPlayerItem;
    public PlayerGridItem PityPlayerItem;
    public Label PityTooltipText, PityShareText;
    public float updateAfterSpinDelay = 1;

    bool lastFrameWasDown, hasRested, hasNews;
    float shownSince;
    (decimal Limit, int Month) shown;

    /// <summary>A big win has earned a reminder, which waits for a spin that wins nothing.</summary>
    bool owesReminder;

    /// <summary>The popup has closed, maybe over a spin whose win comes first.</summary>
    bool remindsSoon;

    /// <summary>The tooltip reaches down to the button over SPIN, and would take its taps.</summary>
    static bool MaySpeak => SlideOuts.MayCome(null) && !DoubleUpOffer.IsPlaceTaken;

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, News.OnStoreClose, News.OnSpinEnded, UIDonationsPopup.Closed, NOTIFICATION_DONOR_UPDATE, nameof(UpdateDonationButtonState));
        if (Handler.DonationVersion == 3) NotificationCenter.Observe(this, ServerHandler.ONSERVERRESPONDED);
        Object.GetOrAdd<FrameSkipper>().updateLogic.Add(FollowMeasure);
        UpdateDonationButtonState();
    }

    // before the buttons beside the reels close up, or a new one would stand on the first of them for a frame
    protected override void OnUpdate()
    {
        if (hasNews) UpdateDonationButtonState();
    }

    // after the tap has been delivered, which may be one on the reminder
    protected override void OnLateUpdate()
    {
        if (remindsSoon && SlotsEngine.Instance.IsIdle && MaySpeak)
        {
            remindsSoon = false;
            CheckFriendReminderTooltip(fromBigWin: false);
        }
        // with a key or auto-spin the next spin may bring that button already
        if (DonationsTooltip.ActiveSelf && DoubleUpOffer.IsPlaceTaken) CloseTooltip();
        var isDown = Pointer.TouchCount > 0;
        // a tap on SPIN as it comes isn't meant for it
        var listens = DonationsTooltip.ActiveSelf && Time.Now - shownSince >= SecondsToRead && !SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY);
        if (listens && lastFrameWasDown && !isDown) CloseTooltip();
        // nor does a touch count that has begun before
        lastFrameWasDown = listens && isDown && (lastFrameWasDown || hasRested);
        hasRested = listens && !isDown;
    }

    void FollowMeasure()
    {
        if (shown != Handler.Measure) UpdateDonationButtonState();
    }

    void OnServerResponded()
    {
        if (button.ActiveSelf != IsAvailable) UpdateDonationButtonState();
    }

    void OnStoreClose() => UpdateDonationButtonState();

    void OnNewDonationSelected() => UpdateDonationButtonState();

    void OnUIDonationsPopupClosed() => remindsSoon = true;

    void OnSpinEnded()
    {
        CancelCalls(nameof(UpdateDonationButtonState));
        CallLater(nameof(UpdateDonationButtonState), updateAfterSpinDelay);
        if (!IsAvailable) return;
        var machine = SlotMachine.Current;
        owesReminder |= machine.bigWin;
        var isQuiet = machine.finalCreditPayout == 0 && machine.NextToken() == SpinType.NONE;
        if (owesReminder && isQuiet && MaySpeak)
        {
            owesReminder = false;
            if (CheckFriendReminderTooltip(fromBigWin: true)) return;
        }
        if (machine.finalCreditPayout > 0 && Handler.DonationIsMaxxed && Chance.Value <= ChanceOfMaxed) StartRoutine(TellOfMaxed());
    }

    /// <summary>After the win, and not under a window that follows it.</summary>
    IEnumerator TellOfMaxed()
    {
        // under auto-spin the balance may still count as the next reels stop
        while (ReelsManager.IsTellingSpin) yield return null;
        // the player may have chosen another meanwhile
        if (MaySpeak && Handler.DonationIsMaxxed) ShowTooltip(MaxxedGroup, SecondsOfMaxed);
    }

    void UpdateDonationButtonState()
    {
        // the share that a win has given would tell of it too early
        hasNews = WinTelling.IsOn;
        if (hasNews) return;

        shown = Handler.Measure;
        button.SetActive(IsAvailable);
        if (!IsAvailable)
        {
            CloseTooltip();
            return;
        }
        var target = Handler.GetDonorTargetProfile();
        NotDonatingIcon.SetActive(target is null);
        DonatingPlayerItem.UpdateFromProfile(target, null);
        Notifier.SetActive(Handler.DonationIsMaxxed);
        if (Handler.IsDonating && target is null) Handler.SelectDonorTarget(null);
    }

    bool CheckFriendReminderTooltip(bool fromBigWin)
    {
        if (!IsAvailable || Handler.IsDonating || Handler.GetProfiles(FilterType.DONATIONLESS) is not [_, ..] candidates) return false;
        if (fromBigWin && Chance.Range(0, 10) >= RemindersInTen) return false;
        var eligibleFriend = candidates[Chance.Range(0, candidates.Count)];
        PityPlayerItem.UpdateFromProfile(eligibleFriend, OnPityTooltipClicked);
        PityTooltipText.text = Localization.Format("friend_no_donations_month", eligibleFriend.Name);
        PityShareText.text = Localization.Format("donations_tap", ADonationsHandler.PercentOfWins);
        ShowTooltip(PityGroup, SecondsOfReminder);
        return true;
    }

    void ShowTooltip(SceneObject content, float seconds)
    {
        CloseTooltip();
        PityGroup.SetActive(content == PityGroup);
        MaxxedGroup.SetActive(content == MaxxedGroup);
        DonationsTooltip.SetActive(true);
        shownSince = Time.Now;
        CallLater(nameof(CloseTooltip), seconds);
    }

    void CloseTooltip()
    {
        CancelCalls(nameof(CloseTooltip));
        DonationsTooltip.SetActive(false);
    }

    void OnPityTooltipClicked(Profile eligibleFriend)
    {
        Handler.SelectDonorTarget(eligibleFriend, pityDonee: true);
        CloseTooltip();
    }

    void OnClicked()
    {
        CloseTooltip();
        if (Network.IsReachable)
        {
            UIDonationsPopup.Show();
            return;
        }
        NoConnectionPopup.ShowPopup("DonationPopUp", Localization.Localize("leagues_requires_internet"));
        Handler.SelectDonorTarget(null);
    }
}
