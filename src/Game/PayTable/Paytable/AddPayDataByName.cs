namespace Brightwin;

/// <summary>Lists what one symbol pays, as labels in the grid on its object: a number of symbols and its pay in turn, from the most.</summary>
public sealed class AddPayDataByName : Component
{
    /// <summary>The symbol.</summary>
    public string name = "";

    /// <summary>The number that its last pay is for.</summary>
    public int maxCountOfSymbol = 5;

    public int maxFontSize = 40;
    public Pivot pivot = Pivot.Center;
    public Color CFront = Color.White, CBack = Color.White;

    protected override void OnStart()
    {
        if (!SlotMachine.Current.payoutData.TryGetValue(name, out var pays)) return;
        foreach (var pay in pays.Reverse().Where(pay => pay >= 1))
        {
            Write($"{maxCountOfSymbol--}", CFront, Pivot.Center);
            Write($"{pay:0}", CBack, pivot);
        }
        Get<UIGrid>()?.Reposition();
    }

    void Write(string text, Color color, Pivot at)
    {
        var label = new SceneObject("Pay", Object).Add<Label>();
        (label.text, label.color, label.pivot, label.maxFontSize, label.depth) = (text, color, at, maxFontSize, 100);
        label.Object.LocalScale = new(maxFontSize, maxFontSize, 1);
    }
}
