using System.Globalization;
using System.Reflection;

namespace Brightwin;

/// <summary>Writes any of the machine's grids over its cells.</summary>
public sealed class ReelFXTypeDebugReelArrays : ReelFXTypeDebugOverlay<DebugReelArrayDisplay>
{
    const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Not a grid of the machine, but what it answers for each cell.</summary>
    const string ShownSymbols = "reelResults";

    public DropDown popupList;

    // a machine may put another array in the place of one, so they are read anew each time
    readonly Dictionary<string, Func<object?>> arrayRefs = [];

    public override void Play()
    {
        base.Play();
        if (arrayRefs.Count == 0) Discover();
        OnSelectionChange();
    }

    public void OnSelectionChange()
    {
        var name = popupList.Selection;
        if (!arrayRefs.TryGetValue(name, out var read))
        {
            Log.Error("Array not found: " + name);
            return;
        }

        var grid = read();
        if (grid is null or Array { Length: 0 })
        {
            Log.Error("Couldnt find array " + name);
            return;
        }

        if (grid is Array && !CanWrite(grid.GetType().GetElementType()!)) Log.Error("Debug Reel Arrays: Type not yet supported: " + grid.GetType().Name);
        foreach (var (reel, column) in debugReels.Index())
            for (var row = 0; row < SlotMachine.Current.ReelHeight(reel); row++)
                column.SetText(row, TextOf(grid, reel, row));
    }

    // the places of the labels count from the whole board
    protected override (int First, int Last) RowsOf(int reel) => (0, SlotMachine.Current.numberOfRows - 1);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    protected override void ShowState()
    {
        foreach (var (reel, column) in debugReels.Index()) column.ShowRowsInSight(reel);
    }

    void OnSpinStarted() => OnSpinEnded();

    void OnSpinEnded()
    {
        if (isPlaying) OnSelectionChange();
    }

    void Discover()
    {
        var type = SlotMachine.Current.GetType();
        foreach (var property in type.GetProperties(Members).Where(static property => IsGrid(property.PropertyType)))
            arrayRefs[property.Name] = () => property.GetValue(SlotMachine.Current);
        foreach (var field in type.GetFields(Members).Where(static field => IsGrid(field.FieldType) && field.Name[0] != '<'))
            arrayRefs[field.Name] = () => field.GetValue(SlotMachine.Current);
        arrayRefs[ShownSymbols] = static () => SlotMachine.Current;

        popupList.items = [.. arrayRefs.Keys];
        popupList.value = popupList.items.IndexOf(nameof(SlotMachine.slotResults));
    }

    static bool IsGrid(Type type) => type == typeof(SymbolGrid) || (type.IsArray && type.GetArrayRank() == 2);

    static bool CanWrite(Type cell) => cell == typeof(string) || cell == typeof(bool) || cell.IsAssignableTo(typeof(IFormattable));

    static string TextOf(object grid, int reel, int row) => grid switch
    {
        SlotMachine machine => machine.GetSymbol(reel, row),
        SymbolGrid symbols when reel < symbols.Reels && row < symbols.Rows => symbols[reel, row],
        Array cells when reel < cells.GetLength(0) && row < cells.GetLength(1) => cells.GetValue(reel, row) switch
        {
            true => "[ccffcc]T[-]",
            false => "[9999bb]F[-]",
            null => "",
            string text => text,
            IFormattable value => value.ToString(null, CultureInfo.InvariantCulture),
            _ => "?",
        },
        _ => "",
    };
}

/// <summary>One label for each row of a reel.</summary>
public sealed class DebugReelArrayDisplay : Component
{
    /// <summary>The pattern of a row, which has a label.</summary>
    public SceneObject labelPrefab;

    readonly List<SceneObject> rows = [];

    public List<Label> labels { get; } = [];

    /// <summary>A board that has grown for a round is lower again after it, while the machine still holds the tall one.</summary>
    public void ShowRowsInSight(int reel)
    {
        foreach (var (row, cell) in rows.Index())
            cell.SetActive(Math.Abs(BoardSpace.RowMiddle(row) - BoardSpace.ReelMiddle(reel)) < BoardSpace.ReelSize(reel).Y / 2);
    }

    public void SetText(int row, string text)
    {
        while (labels.Count <= row)
        {
            var made = labelPrefab.Copy(Object);
            made.LocalPosition = new(0, BoardSpace.RowMiddle(labels.Count), 0);
            made.SetActive(true);
            rows.Add(made);
            labels.Add(made.GetBelow<Label>()!);
        }
        labels[row].text = text;
    }
}
