namespace Brightwin.Machines;

/// <summary>Announces a board full of treasures, bars or sevens with its factor and a shower of coins. Its animation ends it.</summary>
public sealed class ZizAdoziAllPayoutEffect : WinShow, HasSample
{
    public Headline payoutType;
    public Label payoutMuliplierLabel;
    public ParticleSystem payoutFallingCoins;

    string words = "";

    public bool SampleNeedsMachine => true;

    public void FillWithSample() => SetPayout(ZizAdoziSlotMachine.Treasures, 20);

    /// <param name="symbol">The symbol or family that fills the board.</param>
    public void SetPayout(string symbol, int totalBets)
    {
        words = ZizAdoziSlotMachine.SpecialFamilyOf(symbol) switch
        {
            ZizAdoziSlotMachine.Treasures => Localization.Localize("alltreasures_upper", "ALL\nTREASURES"),
            ZizAdoziSlotMachine.Bars => Localization.Localize("allbars_upper", "ALL\nBARS"),
            _ => Localization.Localize("allsevens_upper", "ALL\nSEVENS"),
        };
        payoutMuliplierLabel.text = totalBets + "x";
    }

    protected override void OnEnable() => payoutType.Show(words.Replace('\n', ' '), payoutType.face);

    public void PayoutEffectEnd() => payoutFallingCoins.Play();

    public void PayoutEnd()
    {
        if (!SlotMachine.Current.bigWin) NotificationCenter.Post(News.UpdatePlayerStats, this);
        payoutFallingCoins.Clear();
        Object.SetActive(false);
    }
}
