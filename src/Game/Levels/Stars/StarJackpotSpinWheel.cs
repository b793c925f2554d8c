namespace Brightwin;

/// <summary>Dresses a prize wheel with the coins and stars of the star wheel.</summary>
public sealed class StarJackpotSpinWheel : Component
{
    static readonly IReadOnlyList<Color> coinColors = [Color.Rgb(0x6A28C8), Color.Rgb(0x42209A)];

    public PrizeWheelView view;

    public void Show(IReadOnlyList<WheelWedgeReward> wedges)
    {
        view.Show([.. wedges.Select(PrizeOf)]);
        foreach (var (i, wedge) in wedges.Index()) view.Wedges[i].Get<StarJackpotWheelWedge>()!.Setup(wedge);
    }

    /// <summary>Puts a wedge under the pointer at once.</summary>
    public void TurnTo(int index) => view.wheel.ResetAngleto(SpinnableWheel.GetAngle(index, StarJackpotEconomy.WHEEL_WEDGE_NUM));

    static WheelPrize PrizeOf(WheelWedgeReward wedge, int index) => wedge.isStarReward
        ? new("", StarLook.Of(wedge.starType).Color)
        : new((wedge.amount * StarJackpotEconomy.Boost).InFull(), coinColors[index % coinColors.Count]);
}

/// <summary>The star and the name on a wedge that holds a jackpot.</summary>
public sealed class StarJackpotWheelWedge : Component
{
    public SceneObject starSlice;
    public Sprite starSprite;
    public Label starLabel;

    public void Setup(WheelWedgeReward reward)
    {
        starSlice.SetActive(reward.isStarReward);
        var look = StarLook.Of(reward.starType);
        starSprite.sprite = look.Icon;
        starLabel.text = look.Name;
    }
}

/// <summary>One of the four jackpots beside the wheel, with its amount.</summary>
public sealed class StarJackpotInfoToggle : Component
{
    public StarRewardType starJackpotType;
    public Sprite starSprite;
    public Label titleLabel, coinAmountLabel;

    /// <summary>Darkens a jackpot that wasn't won.</summary>
    public SceneObject shadowSprite;

    /// <summary>What it has paid; until then it names what it would pay now.</summary>
    decimal? won;

    protected override void OnEnable()
    {
        var look = StarLook.Of(starJackpotType);
        starSprite.sprite = look.Icon;
        titleLabel.text = look.JackpotName;
        ShowPrize();
    }

    public void ShowPrize() => coinAmountLabel.ShowAmount(won ?? StarJackpotEconomy.GetBoostedReward(starJackpotType));

    void ToggleLight(bool on) => shadowSprite.SetActive(!on);

    /// <summary>Stays lit if it was won, with an amount that outlasts the boost under which that was. The others stay as they stood beside the wheel.</summary>
    public void ShowResult(WheelWedgeReward reward)
    {
        won = reward.isStarReward && reward.starType == starJackpotType ? reward.amount : null;
        ToggleLight(won is not null);
        if (won is not null) ShowPrize();
    }
}
