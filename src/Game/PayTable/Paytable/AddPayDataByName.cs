namespace Brightwin;

/// <summary>Writes the pays of the symbol that its object is named after into the object's grid: number, pay, number, pay.</summary>
public sealed class AddPayDataByName : Component
{
    const int Depth = 100;

    /// <summary>Number beside the first pay; each further one has one less.</summary>
    public int maxCountOfSymbol = 5;

    public int maxFontSize = 40;

    /// <summary>Where the pays stand in their cells.</summary>
    public Pivot pivot = Pivot.Center;

    /// <summary>Colours of the numbers and of the pays.</summary>
    public Color CFront = Color.White, CBack = Color.White;

    public string font = "Bold";

    protected override void OnStart()
    {
        if (!SlotsEngine.Instance.machine.payoutData.TryGetValue(Name, out var pays)) return;
        foreach (var pay in pays.Where(pay => pay >= 1).Reverse())
        {
            Add(maxCountOfSymbol--, CFront, Pivot.Center);
            Add(pay, CBack, pivot);
        }
        Get<UIGrid>()?.Reposition();
    }

    void Add(int number, Color color, Pivot place)
    {
        var label = new SceneObject(number.ToString(), Object).Add<Label>();
        (label.face, label.depth, label.color, label.pivot, label.maxFontSize) = (font, Depth, color, place, maxFontSize);
        label.Object.LocalScale = new(maxFontSize, maxFontSize, 1);
        label.text = number.ToString();
    }
}
