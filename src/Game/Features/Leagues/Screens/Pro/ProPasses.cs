using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>How the three pro passes are shown, and the way to them.</summary>
static class ProPasses
{
    public const int Count = 3;

    /// <summary>In percent; 0 for a level that has no pass.</summary>
    public static string Bonus(int level) => Percent(LeaguesEconomy.proMemberships.ElementAtOrDefault(level)?.PointsBonusPercent ?? 0);

    public static string Coins(int level) => LeaguesEconomy.GetDailyCoinRewardForMembershipLevel(level).InFull();

    public static bool IsLevel(int level) => level is >= 0 and < Count;

    public static string BadgeOf(int level) => "pro_badge_" + (IsLevel(level) ? level : Count);

    public static string BadgeOf(GuildMember member) => BadgeOf(member.isProMembershipActive ? member.proMembershipLevel : GuildMember.None);

    /// <summary>A pro member gets to his daily coins, anybody else to the offer.</summary>
    public static void Open(TrackerPurchasePoints from)
    {
        if (DAO.MyProfile.isProMembershipActive) LeaguesUIProBonusPopup.Show();
        else LeaguesUIProPromoPopup.Offer(from);
    }

    /// <summary>For the samples of windows, before the league has told its own.</summary>
    public static void UseSamples()
    {
        const string passes = """{"pro":{"passes":[{"coins":"2.5","points":"0.25"},{"coins":"5","points":"0.5"},{"coins":"8","points":"1"}]}}""";
        if (LeaguesEconomy.proMemberships.Count < Count) LeaguesEconomy.Update((Dictionary<string, object?>)Json.Deserialize(passes)!);
    }
}

/// <summary>The badge of one pass, in laurels for the highest.</summary>
public sealed class ProLevelDisplay : Component
{
    public Sprite ProLevelBG;
    public SceneObject TopTierLaurels;

    public void Show(int level)
    {
        ProLevelBG.sprite = ProPasses.BadgeOf(level);
        TopTierLaurels.SetActive(level == ProPasses.Count - 1);
    }
}

/// <summary>The player's points of this season, and the share of them that his pro pass has brought.</summary>
public sealed class LeaguesUILPScoreCard : FrameSkipper, HasSample
{
    public Label earnedPointsAmountText, proBonusPercentText, proBonusAmountText, totalAmountText;
    public SceneObject GetProButtonObject;

    public void FillWithSample() => DAO.MyProfile.leaguePoints = 12_480;

    protected override void OnEnable() => UpdateLogic();

    // the pass may end over the card
    protected override void UpdateLogic()
    {
        var me = DAO.MyProfile;
        var earned = LeaguesEconomy.GetLeaguePointsForMember(me, unboosted: true);
        (earnedPointsAmountText.text, proBonusAmountText.text, totalAmountText.text) = (earned.InFull(), (me.leaguePoints - earned).InFull(), me.leaguePoints.InFull());
        proBonusPercentText.text = Localization.Format("league_pro_bonus_percent", Percent(LeaguesEconomy.GetPointsMultiplierForMember(me) - 1));
        GetProButtonObject.SetActive(!me.isProMembershipActive);
    }

    void OnClick_GetProButton()
    {
        Object.SetActive(false);
        LeaguesUIProPromoPopup.Offer(TrackerPurchasePoints.Leagues_ProMembership_Score_Card);
    }
}

/// <summary>The pro pass in the bonus menu.</summary>
public sealed class BMI_LeaguePro : BMI_Abstract
{
    public static TimeSpan TimeLeft => IsAvailable && DAO.MyProfile.isProMembershipActive ? DAO.GetProTimeUntilCollect() : TimeSpan.MaxValue;

    public override bool FeatureCanBeShown => LeaguesManager.FeatureCanBeShown && !App.Player.IsTroll;

    protected override BonusMenuController.Bonuses BonusType => BonusMenuController.Bonuses.LEAGUE_PASS;

    protected override string? LockedExplanation => IsAvailable ? null : LevelRequired(FeatureLockerConfig.FeatureNames.LEAGUES);

    protected override void HandleBonusClicked()
    {
        if (LockedExplanation is not null) return;
        CloseBonusMenuPopup(returnToMenuAfter: false);
        ProPasses.Open(TrackerPurchasePoints.Leagues_ProMembership_Bonus_Menu);
    }
}
