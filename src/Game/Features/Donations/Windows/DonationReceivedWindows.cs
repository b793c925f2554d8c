/*
 * Shows donations that wait to be collected, one in a window of its own or many in a list. Both
 * windows give CollectingButtons.Pay a callback that collects through
 * ReceivedDonations.CollectDonations, with a text of thanks or null for none. SetupWindow hands
 * the single window its donation, while the list fetches its own when enabled. A click on a row
 * closes the list and asks ReceivedDonations to show that donor's donation.
 */
namespace Brightwin;

/// <summary>One donation that waits, with a word of thanks that the player may change.</summary>
public sealed class DonationReceivedWindow : FrameSkipper, HasSample
{
    public SceneObject mainWindow, messageWindow;
    public AvatarSlot profileImage1, profileImage2;
    public Label profileName1, profileName2, donationAmount, thanksMessageDisplay;
    public InputField messageInput;
    public CollectingButtons collecting;

    DonationModel curr_donation = new();

    public static string UsualThanks => Localization.Localize("donation_thanks");

    string thanksMessageToSend
    {
        // Nothing typed yet (null) and a cleared message both fall back to UsualThanks, which is
        // looked up at each read and not stored.
        get => string.IsNullOrWhiteSpace(field) ? UsualThanks : field;
        set;
    }

    public void SetupWindow(Profile sender, DonationModel donation)
    {
        var own = ProfilesManager.PROFILES.MyProfile;
        curr_donation = donation;
        profileImage1.Setup(sender);
        profileImage2.Setup(own);
        (profileName1.text, profileName2.text) = (sender.Name, own.Name);
        UpdateLogic();
    }

    // the same friend may add to it
    protected override void UpdateLogic() => donationAmount.ShowAmount(curr_donation.Credits);

    public void FillWithSample() => SetupWindow(new() { Name = "Rosa M.", AvatarId = 14 }, new() { donation = 0.035m });

    protected override void OnEnable() => ShowEditor(false);

    protected override void OnDisable() => NotificationCenter.Post(News.OnBonusMenuReturnCheck);

    void OnClick_CollectButton() => Collect(thanks: null);

    void OnClick_CollectThankButton() => Collect(thanksMessageToSend);

    /// <summary>
    /// The thanks are settled at the click, but curr_donation is read only when Pay runs the
    /// callback.
    /// </summary>
    void Collect(string? thanks) => collecting.Pay(() => ReceivedDonations.CollectDonations([curr_donation], thanks));

    void OnClick_EditButton()
    {
        ShowEditor(true);
        messageInput.text = thanksMessageToSend;
        Pointer.Selected = messageInput.Object;
    }

    void OnEndEdit()
    {
        // Stored before ShowEditor, which copies it into the label. Three spaces are trimmed to an
        // empty text, so the label then shows UsualThanks.
        thanksMessageToSend = messageInput.text.Trim();
        ShowEditor(false);
    }

    void ShowEditor(bool edits)
    {
        thanksMessageDisplay.text = thanksMessageToSend;
        mainWindow.SetActive(!edits);
        messageWindow.SetActive(edits);
    }
}

/// <summary>A donor and what waits from him.</summary>
public sealed class DonationGridItem : PlayerGridItem
{
    public Label donationAmount;
}

/// <summary>All donations that wait, to be collected at once or looked at one by one.</summary>
public sealed class DonationReceivedMultiWindow : ScrollingList<DonationModel, DonationGridItem>, HasSample
{
    public CollectingButtons collecting;
    public Label totalAmount;

    List<DonationModel>? sample;
    bool opensOne;

    public void FillWithSample()
    {
        string[] names = ["Rosa M.", "Priya P.", "Mona W.", "Dana D.", "Lorna P.", "Gus O.", "Marco B.", "Hugo N.", "Kurt M.", "Arlo E."];
        const int firstAvatar = 15;
        DonationRecord.Current.backupProfiles.AddRange(names.Select((name, i) => new Profile { ServerId = i + 1, Name = name, AvatarId = firstAvatar + i }));
        // Each id equals a ServerId above, as Fill finds the profile by the donation's id. The
        // amounts fall from 10 × 0.003 = 0.030 to 0.003.
        sample = [.. names.Select((name, i) => new DonationModel { id = i + 1, donation = (names.Length - i) * 0.003m })];
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, Donations25Manager.NOTIFICATION_DONOR_UPDATE);

    protected override void OnEnable()
    {
        // A sample is shown once, as the next line drops it, so FillWithSample has to run before
        // the window is enabled.
        ShowAll(sample ?? [.. ReceivedDonations.UncollectedDonations]);
        (sample, opensOne) = (null, false);
    }

    // more may arrive meanwhile
    void OnNewDonationSelected()
    {
        // Once something is paid the rows stay as they are, and they also stay when no donation
        // waits any more, so the list is never emptied here.
        if (Running && !collecting.HasPaid && ReceivedDonations.UncollectedDonations.Count > 0) ShowAll([.. ReceivedDonations.UncollectedDonations]);
    }

    void ShowAll(List<DonationModel> donations)
    {
        ShowItems(donations);
        totalAmount.ShowAmount(donations.Sum(one => one.Credits));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (!opensOne) NotificationCenter.Post(News.OnBonusMenuReturnCheck);
    }

    protected override void Fill(DonationGridItem row, DonationModel donation, int index)
    {
        row.UpdateFromProfile(ReceivedDonations.GetProfileFromDonationId(donation.id), OnMemberGridItemClicked);
        row.donationAmount.ShowAmount(donation.Credits);
    }

    void OnMemberGridItemClicked(Profile donor)
    {
        if (collecting.HasPaid) return;
        // Set before SetActive, since disabling leads to OnDisable, which then posts no return
        // check. The next OnEnable clears it.
        opensOne = true;
        ReceivedDonations.ShowCollectableDonation(donor.ServerId);
        Object.SetActive(false);
    }

    void OnClick_CollectAllButton() => Collect(thanks: null);

    void OnClick_CollectAllAndThankButton() => Collect(DonationReceivedWindow.UsualThanks);

    /// <summary>
    /// Collects the list's own Items instead of asking ReceivedDonations again, so a donation that
    /// arrived without a redraw is left out.
    /// </summary>
    void Collect(string? thanks) => collecting.Pay(() => ReceivedDonations.CollectDonations(Items, thanks));
}
