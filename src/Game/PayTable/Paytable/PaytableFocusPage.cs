namespace Brightwin;

/// <summary>The page that explains the machine's special symbols.</summary>
public sealed class PaytableFocusPage : Component
{
    public UIGrid grid;

    public Template<PaytableFocusedItem> sectionPrefab;

    public List<FocusInfo> info { get; private set; } = [];

    protected override void OnStart()
    {
        info = SlotsEngine.Instance.machine.paytableFocusPageInfo;
        foreach (var section in info)
        {
            // no board shows jackpot symbols before there are jackpots to win
            if (SlotMachine.IsJackpotSymbol(section.symbolName) && !ProgressiveJackpot.IsInitialized()) continue;
            sectionPrefab.Copy(grid.Object).SetInfo(section.symbolName, section.localizationText, section.header);
        }
        grid.repositionNow = true;
    }
}
