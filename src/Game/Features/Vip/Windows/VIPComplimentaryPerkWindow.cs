/*
 * Two neighbouring perks of a list are offered, and the chosen one is granted on activation.
 * Normally OnEnable takes the place of the first from VipTierPerks, which keeps its offer until a
 * perk is taken; HackRefreshPerks sets isForStaff and makes the offer itself. Choose keeps the
 * choice and the marks in step for onActivatePerk.
 */
namespace Brightwin;

/// <summary>Lets the player choose between two perks, for a tier that he has earned.</summary>
public sealed class VIPComplimentaryPerkWindow : Component, HasSample
{
    /// <summary>
    /// Reaches level 3, which starts at 551 points; level 4 starts at 1158.
    /// </summary>
    const int SamplePoints = 600;

    static readonly PerGame<int> hackProgression = new(0);

    VipPerkChoice? chosen;
    bool isForStaff;

    public VipPerkChoice left, right;

    public void FillWithSample() => App.Player.VipPonts = SamplePoints;

    /// <summary>For staff: offers the next two of all perks.</summary>
    public static void HackRefreshPerks() => ConnectionlessPopupManager.EnableWindowInTurn<VIPComplimentaryPerkWindow>(1, window =>
    {
        window.isForStaff = true;
        window.Offer(SaleMaker.Perks, hackProgression.Value);
        hackProgression.Value += 2;
    });

    // staff have chosen what is offered before the window comes
    protected override void OnEnable()
    {
        if (isForStaff) return;
        var perks = VipTierPerks.Choice;
        Offer(perks, VipTierPerks.Current.PlaceOfOffer(perks));
    }

    /// <summary>
    /// Cleared on closing, or the next ordinary opening would skip its offer and grant without
    /// counting.
    /// </summary>
    protected override void OnDisable() => isForStaff = false;

    void Offer(IReadOnlyList<SaleType> perks, int first)
    {
        left.Show(perks[first % perks.Count]);
        // Wraps at the end: with 5 perks and first = 4, left shows place 4 and right place 0.
        right.Show(perks[(first + 1) % perks.Count]);
        Choose(left);
    }

    void onLeftButton() => Choose(left);

    void onRightButton() => Choose(right);

    void Choose(VipPerkChoice side)
    {
        chosen = side;
        left.mark.SetActive(side == left);
        right.mark.SetActive(side == right);
    }

    void onActivatePerk()
    {
        if (chosen == null || !Running) return;

        // Take counts the perk as taken and does nothing when none waits; Grant leaves that count
        // alone.
        if (isForStaff) VipTierPerks.Grant(chosen.Perk);
        else VipTierPerks.Current.Take(chosen.Perk);
        if (BonusPerk.ConfirmGranted()) ConnectionlessPopupManager.EnableWindow<LimitedTimePerksWindow>(0);
        Object.SetActive(false);
    }
}

/// <summary>One of the two perks.</summary>
public sealed class VipPerkChoice : Component
{
    public Sprite picture;
    public Label title, description;
    public SceneObject mark;

    public SaleType Perk { get; private set; }

    public void Show(SaleType perk)
    {
        var look = PerkLook.Of(perk);
        (Perk, picture.sprite, title.text, description.text) = (perk, look.Icon, PerkTitles.getTitle(perk), look.Detail);
    }
}
