namespace Brightwin;

/// <summary>Tells what the win, of a spin or of a series of respins, would have been at the highest bet, to a player who has bet less.</summary>
public sealed class BigWinMaxBetUI : Component
{
    public Label amountLabel;
    public SceneObject plate;

    public void SetLabel(string text) => amountLabel.text = text;

    public void SetLabel(decimal amount) => SetLabel(Localization.Format("at_max_bet_x", amount.InFull()));

    protected override void OnEnable()
    {
        var (bet, highest) = (SlotMachine.Current.spinBetLevel, Economy.getBet(Economy.getBetCount() - 1));
        plate.SetActive(bet > 0 && bet < highest && SlotMachine.Current.paysByItsBet);
        if (plate.ActiveSelf) SetLabel(BigWinEffect.FinalCreditPayout / bet * highest);
    }
}
