/*
 * Draws the rows of the daily club window, both list lines and rewards. Each row keeps what its
 * Show was last given and its click handler acts on that, so a row put to another use has to go
 * through Show again. The list row passes a tap to the line's own action, while the reward row
 * measures itself against the club score in ClubManager and has the window above it redraw after
 * collecting.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>One line of the window's list: a member, a club or a post.</summary>
/// <param name="Rank">0 for none.</param>
/// <param name="Face">Null for a club.</param>
public sealed record ClubLine(int Rank, PlayerMember? Face, string Name, string Detail, decimal? Points, bool IsOwn, Action Tapped);

public sealed class DailyClubRow : Component
{
    public AvatarSlot avatarSlot;
    public SceneObject crest, points, ownPlate;
    public Label rankLabel, nameLabel, detailLabel, pointsLabel;

    ClubLine? line;

    public void Show(ClubLine shown)
    {
        line = shown;
        avatarSlot.Object.SetActive(shown.Face is not null);
        crest.SetActive(shown.Face is null);
        if (shown.Face is { } member) avatarSlot.SetAvatarSprite(member);
        ownPlate.SetActive(shown.IsOwn);
        rankLabel.text = shown.Rank > 0 ? shown.Rank.ToString(CultureInfo.InvariantCulture) : "";
        (nameLabel.text, detailLabel.text) = (shown.Name, shown.Detail);
        points.SetActive(shown.Points is not null);
        pointsLabel.ShowAmount(shown.Points ?? 0);
    }

    void OnClick() => line?.Tapped();
}

/// <summary>A reward of the daily club with its button, or what a milestone still takes.</summary>
public sealed class ClubRewardRow : Component
{
    public Label titleLabel, amountLabel, stateLabel;
    public SceneObject collectButton;

    ClubReward? reward;

    public void Show(ClubReward? shown)
    {
        // Null hides the row and leaves Collect nothing to pay.
        Object.SetActive(shown is not null);
        reward = shown;
        if (shown is null) return;
        var club = ClubManager.Instance.userClubInfo;
        titleLabel.text = Localization.Format("daily_club_reward_" + shown.Kind, shown.Score.InFull());
        amountLabel.text = MetricSystem.Abbreviate(shown.Amount, useColor: false);
        collectButton.SetActive(shown.Collect is not null);
        // A club that hasn't come yet counts as 0. For a milestone at 5000 with the club at 4200,
        // 800 are still to go.
        var missing = shown.Score - (club?.score ?? 0);
        // What can be collected has its button instead of a text.
        stateLabel.text = shown.Collect is not null ? ""
            : shown.Kind == ClubRewardKind.YesterdaysMilestone || missing <= 0 ? Localization.Localize("daily_club_reached")
            : Localization.Format("daily_club_to_go", missing.InFull());
    }

    void Collect()
    {
        if (reward?.Collect is { } pay) CoinsEffects.Collect(amountLabel.Object, pay);
        Object.GetAbove<DailyClubWindow>()!.Refresh();
    }
}
