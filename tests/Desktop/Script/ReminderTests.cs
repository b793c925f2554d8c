using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>Reminders from their schedule to the card and its link.</summary>
public sealed class ReminderTests : PlayedGame
{
    const string InLobby = "wait OnLobbyLoadingComplete 20", ShowCards = "want Reminders";
    const string NoCard = "expect NotificationCard.Running == null";

    /// <summary>
    /// Builds a new list at each call, so a result kept in a variable stays as it was while later
    /// plays change what waits. The notes bear their type as a number, hence the cast.
    /// </summary>
    static List<NotificationsStandIn.Note> Waiting(NotificationType type) => [.. StandIn.Of<NotificationsStandIn>().Waiting.Where(note => note.type == (int)type)];

    [Fact]
    public void Twenty_days_are_laid_out_by_daylight_and_laid_out_anew_only_a_day_later()
    {
        Play(InLobby, "sleep 4");
        var first = Waiting(NotificationType.DAILY_REMINDER).ConvertAll(note => note.due);
        // Counts local dates, not notes: 21 notes with two on the same date would give 20 as well.
        Assert.Equal(20, first.Select(due => due.ToLocalTime().Date).Distinct().Count());
        // Both ends are included. The lower one lies 0.01 h, or 36 seconds, before nine, so a time
        // a hair under 9:00 still passes.
        Assert.All(first, due => Assert.InRange(due.ToLocalTime().TimeOfDay.TotalHours, 8.99, 18));
        // a newcomer has no tournaments yet
        Assert.DoesNotContain(Waiting(NotificationType.DAILY_REMINDER), note => note.message.Contains("Tournament", StringComparison.OrdinalIgnoreCase));

        // Less than a day after the first layout the due times must be equal one by one and in the
        // same order; a new layout would shift them.
        Play("skip 23h", "restart", InLobby, "sleep 4");
        Assert.Equal(first, Waiting(NotificationType.DAILY_REMINDER).Select(note => note.due));

        // 23 + 2 = 25 hours since the first layout, so this start makes a new one, which must
        // reach further into the future than the old.
        Play("skip 2h", "restart", InLobby, "sleep 4");
        var second = Waiting(NotificationType.DAILY_REMINDER);
        Assert.Equal(20, second.Count);
        Assert.True(second[^1].due > first[^1]);
    }

    [Fact]
    public void Who_has_made_his_first_purchase_is_not_promised_the_bonus_on_it()
    {
        static bool SpeaksOfBonus(NotificationsStandIn.Note note) => note.data.Contains("promo");

        Play(InLobby, "sleep 4");
        // nor is one for whom there are no sales yet
        Assert.DoesNotContain(Waiting(NotificationType.DAILY_REMINDER), SpeaksOfBonus);
        // The raised level alone would change nothing yet: the reminders of the first start stand
        // for a day, so the clock has to pass 24 hours before the restart.
        Play("set player.level 2", "skip 25h", "restart", InLobby, "sleep 4");
        Assert.Contains(Waiting(NotificationType.DAILY_REMINDER), SpeaksOfBonus);

        // Neither a skip nor a restart follows, so the purchase itself must have the reminders
        // laid out anew. There must still be 20 of them: days that spoke of the bonus get another
        // text and aren't dropped.
        Play("buy id_credits1", "sleep 1", "click StandInBuy", "wait OnPurchaseCompleted", "sleep 1");
        var left = Waiting(NotificationType.DAILY_REMINDER);
        Assert.Equal(20, left.Count);
        Assert.DoesNotContain(left, SpeaksOfBonus);
    }

    [Fact]
    public void Jackpots_are_told_of_machines_that_have_one_and_news_of_those_not_played_yet()
    {
        // Stops as soon as the lobby has loaded, because the machines must be changed before the
        // reminders are laid out from them; the "sleep 4" further down gives time for that.
        Play(InLobby);
        var names = LevelManager.Instance!.AllMachines.ConvertAll(level => level.levelName);
        // A total above zero marks a machine as played, which leaves two for the news; their
        // messages are expected to say Dragon Keep or Jelly Stretch.
        foreach (var name in names.Where(name => name is not ("Knight" or "GummyGrow"))) App.Player.Properties.MachineTotals[name] = 5;
        foreach (var level in LevelManager.Instance.AllMachines.Where(level => level.levelName != "WaysOne")) level.progressiveJackPot = false;
        Play("sleep 4");
        // Splits the reminders that lead to a machine: true for those that begin with "Jackpot",
        // false for the others. A lookup gives an empty sequence for a key it lacks, and
        // Assert.All passes on an empty one, so both halves are first checked not to be empty.
        var naming = Waiting(NotificationType.DAILY_REMINDER).FindAll(note => note.data.Contains("scene")).ToLookup(note => note.message.StartsWith("Jackpot", StringComparison.Ordinal));
        Assert.NotEmpty(naming[true]);
        Assert.NotEmpty(naming[false]);
        Assert.All(naming[true], note => Assert.Contains("Tomb of the Sun", note.message));
        Assert.All(naming[false], note => Assert.Matches("Dragon Keep|Jelly Stretch", note.message));
    }

    [Fact]
    public void None_leads_into_a_machine_of_a_higher_vip_level_even_if_a_boost_opens_it_today()
    {
        Play(InLobby, "perk TimedSale13_VipStatusBoost");
        // A precondition: unless the boost lifts the level above the earned one, the rest would
        // prove nothing.
        Assert.True(VipHandler.GetVIPLevel() > VipHandler.EarnedLevel);
        // Asks for the boosted level everywhere but at Knight. With an earned level of 1 and a
        // boosted one of 2, say, these machines would be open today but not by the earned level,
        // so no reminder may name them.
        foreach (var level in LevelManager.Instance!.AllMachines.Where(level => level.levelName != "Knight")) level.vipReqLevel = VipHandler.GetVIPLevel();
        Play("sleep 4");
        var named = Waiting(NotificationType.DAILY_REMINDER).FindAll(note => note.data.Contains("scene"));
        Assert.NotEmpty(named);
        Assert.All(named, note => Assert.Contains("Knight", note.data));
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(60, 0)]
    public void Only_a_player_with_a_paying_place_is_called_back_to_his_tournament(int place, int calls)
    {
        Play(InLobby, "set player.level 9", "tournaments", "enter Knight", "sleep 2", $"tournament-place {place}");

        // The reminder is posted at the moment the game is paused, so it can be read at once, with
        // no time played in between.
        run.Host.World.Pause(true);

        var notes = Waiting(NotificationType.GENERAL);
        Assert.Equal(calls, notes.Count);
        // Message and data are joined so that a single pattern covers the wording and, after it,
        // the machine in the link. For place 60 the list is empty and this passes without a look.
        Assert.All(notes, note => Assert.Matches(@"You are 2nd with \d+ min left.*Knight", note.message + note.data));

        run.Host.World.Pause(false);
        Assert.Empty(Waiting(NotificationType.GENERAL));
    }

    [Fact]
    public void A_gift_that_fell_due_while_the_game_was_closed_waits_for_an_answer_and_pays_once()
    {
        Play(InLobby, "set player.level 20", "sleep 4");
        var gift = Waiting(NotificationType.DAILY_REMINDER).First(note => note.data.Contains("credits"));
        // The cast cuts off the fraction and the 1 leads past the due time: 90.4 minutes become
        // 91.
        var minutes = (int)(gift.due - run.Host.World.UtcNow).TotalMinutes + 1;
        LocalNotificationsPlugin.KillNotification(NotificationType.FREE_TIME);

        // The balance is set after the restart, so the later sum is exact: 1,000 + 200,000,000 =
        // 200,001,000.
        Play($"skip {minutes}m", "restart", InLobby, "rest", "set player.credits 1000", ShowCards, "sleep 2");
        // Left unanswered, the card goes within ten seconds and stays away for the rest of the
        // session, but the gift isn't used up: the next start offers it again.
        Play("expect-shown StandInCard", "sleep 10", NoCard, "sleep 2", NoCard, "restart", InLobby, "rest", ShowCards, "sleep 2");
        Play("expect NotificationCard.text.text == \"Get 200,000,000 FREE for 2 hours!\"", "click StandInOpen", "sleep 5", "rest");
        Play("expect player.credits == 200001000", "restart", InLobby, ShowCards, "sleep 5", NoCard, "expect player.credits == 200001000");
    }

    /// <summary>
    /// Both cases make a write fail by putting the wrong kind of thing in its place: a directory
    /// where a file is to be written, or a file where a directory is needed.
    /// </summary>
    [Theory]
    [InlineData("notifications.json.new")]
    [InlineData("links")]
    public void A_gift_that_the_full_disk_keeps_from_the_player_comes_again_and_pays_once(string blocked)
    {
        Play(InLobby, "sleep 4", "set player.credits 1000");
        // Without office hours the due time stays as given, whatever the time of day.
        LocalNotificationsPlugin.PostNotification(NotificationType.GENERAL, run.Host.World.UtcNow.AddMinutes(1), "A gift", new() { ["credits"] = "500" }, officeHours: false);
        Play("skip 2m", ShowCards, "sleep 2", "expect-shown StandInCard");
        // Earlier writes have to be finished before the place is blocked, so that the failure
        // falls on the click on the card.
        LateWrites.Await();
        var place = Path.Combine(run.Host.World.DataFolder, "device", blocked);
        if (blocked == "links") File.WriteAllText(place, "");
        else Directory.CreateDirectory(place);
        // A gift that can't be recorded mustn't be paid, so the balance stays at 1,000. After the
        // place is freed and the game restarted, the same card brings it to 1,500.
        Play("allow-error can't be written", "click StandInOpen", "sleep 3", "expect player.credits == 1000");
        if (blocked == "links") File.Delete(place);
        else Directory.Delete(place);

        LocalNotificationsPlugin.KillNotification(NotificationType.FREE_TIME);
        Play("sleep 1", "restart", InLobby, ShowCards, "sleep 2", "click StandInOpen", "sleep 5", "rest", "expect player.credits == 1500");
        Play("restart", InLobby, ShowCards, "sleep 3", NoCard, "expect player.credits == 1500");
    }

    /// <summary>
    /// A link to a machine merely invites the player back, which is pointless once he has started
    /// the game; a perk is a gift and still gets its card.
    /// </summary>
    [Theory]
    [InlineData("scene", "Knight", NoCard)]
    [InlineData("perk", "29", "expect-shown StandInCard")]
    public void A_player_who_starts_the_game_is_not_asked_to_come_back_but_gets_his_gift(string extra, string value, string expected)
    {
        Play(InLobby, "set player.level 20", "sleep 4");
        LocalNotificationsPlugin.PostNotification(NotificationType.GENERAL, run.Host.World.UtcNow.AddMinutes(1), "Come back!", new() { [extra] = value }, officeHours: false);

        Play("skip 2m", "restart", InLobby, ShowCards, "sleep 2", expected);
    }

    [Fact]
    public void A_later_purchase_replaces_the_reminder_of_the_rebuy_bonus_and_the_switch_silences_all()
    {
        string[] buy = ["buy id_credits1", "sleep 1", "click StandInBuy", "wait OnPurchaseCompleted", "rest"];
        // After both skips of hours, 24 hours have passed since the first purchase and 22 since
        // the second: a reminder left from the first would show by now. With 61 minutes more it's
        // 23 h 1 min since the second, and its card is there.
        Play([InLobby, ShowCards, .. buy, "skip 2h", .. buy, "skip 22h", "sleep 2", NoCard, "skip 61m", "sleep 2", "expect-shown StandInCard", "click StandInIgnore"]);

        // Reminders that fall due while the switch is off are lost: turning it on again brings up
        // none of them.
        Play("rest", "click SettingsButton", "sleep 1", "click remindersSwitch", "skip 5d", "sleep 2", NoCard, "click remindersSwitch", "sleep 2", NoCard);
        // Turning the switch off must also take away a card that is already open.
        Play("skip 2d", "sleep 2", "expect-shown StandInCard", "click remindersSwitch", "sleep 0.5", NoCard);
    }

    [Fact]
    public void A_payout_that_is_about_to_lapse_is_collected_from_its_reminder_also_at_a_machine()
    {
        Play(InLobby, "set player.credits 100000000", "enter Knight", "buy new_insurance_promo1", "click StandInBuy", "wait OnPurchaseCompleted", "rest");
        Play("afford 2500000", "set player.credits 101000000", "force loss", "play-on");
        // Without the other types, the card that comes up can be none but that of the insurance.
        foreach (var type in Enum.GetValues<NotificationType>())
            if (type != NotificationType.INSURANCE_POLICY) LocalNotificationsPlugin.KillNotification(type);

        Play(ShowCards, "skip 166h", "sleep 2", "click StandInOpen", "until InsurancePolicyPopup.Running", "sleep 1");
        // With the balance at zero, what it shows after the click is the payout alone.
        Play("set player.credits 0", "click payoutButton", "expect player.credits == 500000000");
    }

    [Fact]
    public void A_newcomer_who_leaves_is_called_back_with_a_picture_and_no_more_once_he_is_back()
    {
        Play(InLobby, ShowCards, "sleep 3");
        run.Host.World.Pause(true);
        Assert.Equal("Knight_hero", Assert.Single(Waiting(NotificationType.INSTALL_RECAPTURE)).image);

        // The minute passes while the game is still paused, so the reminder has time to come due
        // before the player is back.
        run.Host.Skip(TimeSpan.FromMinutes(1));
        run.Host.World.Pause(false);
        Play("sleep 2", NoCard);
    }

    [Fact]
    public void The_card_that_calls_a_player_back_goes_when_he_is_back()
    {
        Play(InLobby, ShowCards, "perk TimedSale8_2xXP", "rest");
        run.Host.World.Pause(true);
        // These eight seconds are played with the game paused, so the card comes up while the
        // player is away.
        Play("sleep 8", "expect-shown StandInCard");

        run.Host.World.Pause(false);
        Play("sleep 1", NoCard);
    }

    [Fact]
    public void An_urgent_reminder_comes_first_a_repeated_one_again_the_next_day_and_none_tells_what_is_over()
    {
        Play(InLobby, "sleep 4");
        // Read once, so that the due times and the last check are measured from the same instant.
        var now = run.Host.World.UtcNow;
        LocalNotificationsPlugin.PostNotification(NotificationType.PROMO_CODE, new Reminder(now.AddMinutes(1), "Plain"), officeHours: false);
        var over = new Dictionary<string, object?> { ["expires"] = JsonDictionary.TotalSeconds(now.AddMinutes(2)) };
        LocalNotificationsPlugin.PostNotification(NotificationType.GENERAL, now.AddMinutes(1), "Hurry!", over, officeHours: false);
        // Due a minute after the plain one, yet its high priority must put it first when both have
        // come due.
        var urgent = new Reminder(now.AddMinutes(2), "", Title: "Urgent", Interval: NotificationInterval.DAILY, Priority: NotificationPriority.HIGH);
        LocalNotificationsPlugin.PostNotification(NotificationType.VIP_FRIDAY, urgent, officeHours: false);

        // Three minutes on, all have come due, but the one with "expires" ran out at two minutes
        // and must not appear between the others.
        Play(ShowCards, "skip 3m", "sleep 2", "expect NotificationCard.title.text == \"Pretend reminder: Urgent\"", "expect NotificationCard.text.text == \"It's happy hour!\"");
        Play("click StandInIgnore", "sleep 2", "expect NotificationCard.text.text == Plain", "click StandInIgnore", "sleep 2", NoCard);
        // The daily one has moved from 2 minutes to 24 h 2 min after the start, which lies between
        // 24 h and 24.1 h (24 h 6 min).
        Assert.InRange(Assert.Single(Waiting(NotificationType.VIP_FRIDAY)).due - now, TimeSpan.FromHours(24), TimeSpan.FromHours(24.1));
    }

    /// <summary>
    /// "1.09:00" means one day and nine hours, so nine on the next morning. 21:59 is still allowed;
    /// 22:00 moves by eleven hours, 23:15 by nine and 07:30 by one.
    /// </summary>
    [Theory]
    [InlineData("21:59", "21:59")]
    [InlineData("22:00", "1.09:00")]
    [InlineData("23:15", "1.08:15")]
    [InlineData("07:30", "08:30")]
    public void Nobody_is_reminded_at_night(string wanted, string given)
    {
        // The method takes UTC and must answer in local time: DateTime equality compares the clock
        // value and ignores the kind.
        var day = new DateTime(2026, 6, 1, 0, 0, 0, DateTimeKind.Local);

        Assert.Equal(day + TimeSpan.Parse(given), LocalNotificationsPlugin.OfficeHours((day + TimeSpan.Parse(wanted)).ToUniversalTime()));
    }
}
