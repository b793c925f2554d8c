namespace Brightwin;

/// <summary>A button that goes through the machine's symbols and tells somebody which one it has come to.</summary>
public sealed class SetPopupListChoicesToAvailableSymbols : Component
{
    /// <summary>What it answers as long as there are no symbols.</summary>
    const string AnySymbol = "07";

    public SceneObject? eventReceiver;
    public string functionName = "";

    List<string> allSymbols = [];
    string cachedSymbolToSet = "";
    int selection;

    Label? label;

    public void Setup(SceneObject receiver) => (eventReceiver, functionName) = (receiver, "OnPopupChanged");

    public string GetSymbol() => allSymbols.Count == 0 ? AnySymbol : allSymbols[selection];

    public void SetSymbol(string symbol)
    {
        if (allSymbols.Count == 0) cachedSymbolToSet = symbol;
        else Select(Math.Max(allSymbols.IndexOf(symbol), 0));
    }

    protected override void OnStart()
    {
        label = Object.GetBelow<Label>();
        allSymbols = [.. SlotMachine.Current.allSymbols.Order(StringComparer.Ordinal)];
        if (cachedSymbolToSet != "") SetSymbol(cachedSymbolToSet);
        else Select(selection);
    }

    void OnClick()
    {
        if (allSymbols.Count > 0) Select((selection + 1) % allSymbols.Count);
        if (eventReceiver != null) eventReceiver.Send(functionName);
    }

    void Select(int index)
    {
        selection = index;
        if (label != null) label.text = GetSymbol();
    }
}
