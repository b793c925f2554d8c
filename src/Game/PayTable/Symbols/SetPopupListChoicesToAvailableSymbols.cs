namespace Brightwin;

/// <summary>A button that goes through the symbols of the machine and tells the one that is chosen.</summary>
public sealed class SetPopupListChoicesToAvailableSymbols : Component
{
    const string WithoutMachine = "07";

    string cachedSymbolToSet = "";

    public SceneObject? eventReceiver;

    /// <summary>The message to the receiver.</summary>
    public string functionName = "";

    /// <summary>Place of the choice in the list.</summary>
    public int selection;

    public Label? label { get; private set; }

    public List<string> allSymbols { get; private set; } = [];

    public void Setup(SceneObject receiver) => (eventReceiver, functionName) = (receiver, "OnPopupChanged");

    public string GetSymbol() => allSymbols.Count == 0 ? WithoutMachine : allSymbols[selection];

    /// <summary>Chooses a symbol, before the list is there as well; the first one for an unknown one.</summary>
    public void SetSymbol(string symbol)
    {
        if (allSymbols.Count == 0)
        {
            cachedSymbolToSet = symbol;
            return;
        }
        selection = Math.Max(allSymbols.IndexOf(symbol), 0);
        Show();
    }

    protected override void OnStart()
    {
        label = Object.GetBelow<Label>(withInactive: true);
        allSymbols = [.. SlotsEngine.Instance.machine.allSymbols.Order(StringComparer.CurrentCulture)];
        if (cachedSymbolToSet != "") SetSymbol(cachedSymbolToSet);
        else Show();
    }

    void OnClick()
    {
        if (allSymbols.Count == 0) return;
        selection = (selection + 1) % allSymbols.Count;
        Show();
        if (eventReceiver != null) eventReceiver.Send(functionName);
    }

    void Show()
    {
        if (label != null) label.text = GetSymbol();
    }
}
