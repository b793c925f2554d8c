namespace Brightwin;

/// <summary>What a rank would bring at the season's end. Rows and flags are named after it.</summary>
public enum SeasonProspect { normal, promotion, demotion }

/// <summary>Names and families of the fifteen tiers. One outside them counts as the nearest.</summary>
public static class LeagueTiers
{
    public const int Top = (int)GuildTier.Master_I, Bottom = (int)GuildTier.Bronze_VI;

    const int LastToRise = 2, FirstToFall = 12;

    /// <summary>From 0 for master to 5 for bronze.</summary>
    public static int GuildTierToSimpleType(int tier) => Known(tier) switch
    {
        GuildTier.Master_I => 0,
        GuildTier.Diamond_I => 1,
        GuildTier.Platinum_I => 2,
        <= GuildTier.Gold_III => 3,
        <= GuildTier.Silver_III => 4,
        _ => 5,
    };

    public static string FullName(int tier) => Known(tier).ToString().Replace('_', ' ');

    /// <summary>Its tier, and its rank there unless it sits the season out or the results are being counted.</summary>
    public static string Standing(Guild club) =>
        FullName(club.tier) + (club.rank > 0 && !LeaguesManager.Instance!.IsInSeasonRollover ? $" · {Ordinal.GetOrdinalFormat(club.rank)}" : "");

    public static string EmblemOf(int tier) => "tier_emblem_" + GuildTierToSimpleType(tier);

    /// <param name="rank">From 1; 0 for a club that sits the season out.</param>
    public static SeasonProspect ProspectOf(int rank, int tier) =>
        rank is >= 1 and <= LastToRise && tier > Top ? SeasonProspect.promotion : rank >= FirstToFall ? SeasonProspect.demotion : SeasonProspect.normal;

    static GuildTier Known(int tier) => (GuildTier)Math.Clamp(tier, Top, Bottom);
}

/// <summary>Writes a tier's name in the colour of its family; the top tier's has a gradient.</summary>
public sealed class LeaguesUITierText : Component
{
    public Label textComponent;
    public int tier = (int)GuildTier.Gold_III;
    public bool fullTierName;
    public bool uppercaseTierName = true;

    /// <summary>By family, master first.</summary>
    public Color[] colors = [];

    public void UpdateUI(int newTier)
    {
        tier = newTier;
        var name = fullTierName ? LeagueTiers.FullName(tier) : LeagueTiers.FullName(tier).Split(' ')[0];
        textComponent.text = uppercaseTierName ? name.ToUpperInvariant() : name;
        textComponent.color = colors[LeagueTiers.GuildTierToSimpleType(tier)];
        textComponent.BeGradient = tier == LeagueTiers.Top ? E_Check.Yes : E_Check.No;
    }

    protected override void OnCreate() => UpdateUI(tier);
}

/// <summary>A tier's emblem and name, and a club's rank there with the way that it would go.</summary>
public sealed class LeaguesUIGuildTierDisplay : LeaguesClubView
{
    const float SecondsOfTooltip = 4;

    public Sprite tierImage;
    public LeaguesUITierText tierText;
    public SceneObject? rolloverText, rolloverTooltip, timerText;

    /// <summary>The plate behind it, in colours and metal of the tier's family; these four are left out together.</summary>
    public Sprite? buttonBackground, buttonTexture, buttonFrame, rankFrame;

    /// <summary>By family, master first.</summary>
    public Color[] buttonBackgroundArray = [];

    /// <summary>These five are left out together, where no rank shows.</summary>
    public SceneObject? rankGroup;
    public Label? tierRank;
    public Sprite? rankBG;
    public SceneObject? upArrow, downArrow;

    static bool IsRolling => LeaguesManager.Instance!.IsInSeasonRollover;

    public void UpdateTierUI(int tier)
    {
        rolloverText?.SetActive(IsRolling);
        timerText?.SetActive(!IsRolling);
        tierText.UpdateUI(tier);
        tierImage.sprite = LeagueTiers.EmblemOf(tier);
        if (buttonBackground is null) return;
        var family = LeagueTiers.GuildTierToSimpleType(tier);
        buttonBackground.color = buttonBackgroundArray[family];
        buttonTexture!.sprite = "tier_pattern_" + family;
        buttonFrame!.sprite = "tier_frame_" + family;
        rankFrame!.sprite = "tier_ring_" + family;
    }

    /// <param name="rank">From 1; 0 for a club that sits the season out.</param>
    public void UpdateRankUI(int rank, int tier, bool showRank)
    {
        rankGroup?.SetActive(showRank);
        if (tierRank is null) return;
        var prospect = IsRolling ? SeasonProspect.normal : LeagueTiers.ProspectOf(rank, tier);
        tierRank.text = IsRolling ? "?" : rank > 0 ? rank.ToString() : "-";
        upArrow!.SetActive(prospect == SeasonProspect.promotion);
        downArrow!.SetActive(prospect == SeasonProspect.demotion);
        rankBG!.sprite = prospect switch { SeasonProspect.promotion => "round_green", SeasonProspect.demotion => "round_red", _ => "round_blue" };
    }

    protected override void Show(Guild club)
    {
        UpdateRankUI(club.rank, club.tier, showRank: true);
        UpdateTierUI(club.tier);
    }

    void OnGuildStandingsClick()
    {
        if (!IsRolling)
        {
            LeaguesUIMainManager.Instance?.ToggleGuildStandingsTearsConainer();
            return;
        }
        rolloverTooltip?.SetActive(true);
        CancelCalls();
        CallLater(nameof(HideTooltip), SecondsOfTooltip);
    }

    void HideTooltip() => rolloverTooltip?.SetActive(false);
}
